namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>For creatures that need nothing more than their clips.</summary>
public sealed class ConfigurableAppearEffect : AppearEffect;
