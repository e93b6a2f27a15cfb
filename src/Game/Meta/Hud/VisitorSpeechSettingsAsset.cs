namespace Tilewind.Meta.Hud;

/// <summary>The visitor's lines about each kind of tile.</summary>
public sealed class VisitorSpeechSettingsAsset(IReadOnlyList<VisitorSpeechItem> list)
{
    /// <summary>Returns the text id for a tile layer state, or an empty string if there is none.</summary>
    public string FindSpeechLocKeyForTile(long tileLayerState) =>
        list.FirstOrDefault(item => 1L << item.TileValue == tileLayerState)?.LocKey ?? "";
}
