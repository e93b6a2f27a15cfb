using System.Globalization;
using System.Text.Json.Serialization;

namespace Tilewind.DevTools.Debugging.Saves;

/// <summary>Describes one save slot. Its JSON is the slot's metadata file.</summary>
internal sealed class SlotDataContainer
{
    public const string DataExtension = ".dat";
    public const string MetaExtension = ".dat.meta";

    public string Name { get; set; } = "";

    /// <summary>The slot's place in the list.</summary>
    public int SaveSlotIndex { get; set; }

    /// <summary>The data file's name in the first layout of the folder; empty in the current one.</summary>
    public string FileName { get; set; } = "";

    /// <summary>The name of the slot's two files, without their extensions.</summary>
    [JsonIgnore]
    public string FileNameV2 { get; set; } = "";

    /// <summary>The version of the game that wrote the slot; empty while the slot holds no save.</summary>
    public string Version { get; set; } = "";

    /// <summary>The highest level that the save has passed.</summary>
    public string MaxLevel { get; set; } = "";

    /// <summary>In ticks; 0 while the slot holds no save.</summary>
    public long SaveDate { get; set; }

    [JsonIgnore]
    public string FileNameDataFile => FileNameV2 + DataExtension;

    [JsonIgnore]
    public string FileNameMetaFile => FileNameV2 + MetaExtension;

    public string GetDateString() => SaveDate < 1 || SaveDate > DateTime.MaxValue.Ticks
        ? ""
        : new DateTime(SaveDate).ToString("g", CultureInfo.InvariantCulture);
}
