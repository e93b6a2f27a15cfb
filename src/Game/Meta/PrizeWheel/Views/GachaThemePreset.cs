namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>The colours of a wheel, which tell a free spin from a paid one.</summary>
public sealed record GachaThemePreset(Tint LightColor, Tint DarkColor, Tint GlowColor, Tint ButtonColor, Tint ButtonGlow);
