namespace Tilewind.Match3.Model.Settings;

/// <summary>How the rockets of fireworks fly.</summary>
public sealed partial class FireWorksEffectSettings;
