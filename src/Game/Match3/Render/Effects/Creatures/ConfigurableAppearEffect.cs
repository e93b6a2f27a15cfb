namespace Tilewind.Match3.Render.Effects.Creatures;

/// <summary>The appear effect of creatures that need nothing but their clips.</summary>
public sealed class ConfigurableAppearEffect : AppearEffect;
