namespace Tilewind.Match3.Render.Renderers;

/// <summary>How a touched tile swells.</summary>
/// <param name="IsEnabled">Whether it does at all.</param>
/// <param name="Duration">In seconds, there and back.</param>
/// <param name="ScaleMultiplier">How large it gets.</param>
public sealed record TapFeedbackSettings(bool IsEnabled = true, float Duration = 0.3f, float ScaleMultiplier = 1.2f);
