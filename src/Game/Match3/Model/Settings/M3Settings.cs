namespace Tilewind.Match3.Model.Settings;

/// <summary>Timing and feel of the board; the values are set with the level scene.</summary>
public sealed partial class M3Settings;
