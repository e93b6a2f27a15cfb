namespace Tilewind.Meta.Collection;

/// <summary>Fades the glow on a backdrop together with the backdrop.</summary>
internal sealed class ScrimGlow : Component
{
    [Authored]
    internal UiImage _scrim = null!;

    [Authored]
    internal UiGroup _glow = null!;

    protected override void OnLateFrame() => _glow.Alpha = _scrim.Alpha;
}
