# In a new build folder the sources of a folder are compiled together, eight at a time: a full build takes half as long. Once you
# edit one, it and its seven neighbours are compiled each alone: you wait for it no longer than that takes. So are all under the
# sanitizers, where every source must have its own includes.
option(JOIN_SOURCES "Compile the sources of a folder together" OFF)

if(JOIN_SOURCES)
  file(APPEND ${CMAKE_BINARY_DIR}/edited "")  # tools/setup/build writes it
  file(STRINGS ${CMAKE_BINARY_DIR}/edited edited)
  set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${CMAKE_BINARY_DIR}/edited)
endif()

function(join_sources target)
  if(NOT JOIN_SOURCES)
    return()
  endif()
  get_target_property(sources ${target} SOURCES)
  foreach(source ${sources})
    cmake_path(RELATIVE_PATH source BASE_DIRECTORY ${PROJECT_SOURCE_DIR} OUTPUT_VARIABLE path)
    cmake_path(GET path PARENT_PATH folder)
    string(MAKE_C_IDENTIFIER ${folder} folder)
    list(APPEND in_${folder} ${source})
    list(LENGTH in_${folder} count)
    math(EXPR number "(${count} - 1) / 8")
    set(batch ${folder}_${number})
    list(APPEND batches ${batch})
    list(APPEND sources_of_${batch} ${source})
    if(path IN_LIST edited)
      set(is_edited_${batch} ON)
    endif()
  endforeach()
  list(REMOVE_DUPLICATES batches)
  foreach(batch ${batches})
    if(NOT is_edited_${batch})
      set_source_files_properties(${sources_of_${batch}} TARGET_DIRECTORY ${target} PROPERTIES UNITY_GROUP ${batch})
    endif()
  endforeach()
  set_target_properties(${target} PROPERTIES UNITY_BUILD ON UNITY_BUILD_MODE GROUP
    UNITY_BUILD_CODE_BEFORE_INCLUDE "#include \"engine/scene/JoinedComponents.hpp\"")
endfunction()
