namespace Tilewind.ContentBuilder.Building;

/// <summary>Steps of one stage run side by side; each stage sees what the ones before it made.</summary>
public enum BuildStage
{
    /// <summary>Reads only the content folder: pictures, sounds, fonts, levels, settings.</summary>
    Sources,

    /// <summary>Refers to the results of sources: rigs name pictures.</summary>
    References,

    Bundles,

    /// <summary>Writes the catalogue that maps files to bundles.</summary>
    Catalogue,

    /// <summary>Lists all configuration files.</summary>
    Manifest,

    /// <summary>Lists all files that are installed with the program.</summary>
    FileList,
}
