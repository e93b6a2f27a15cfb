using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Fades everything on and below its object as one picture: nothing shines through where parts overlap.</summary>
public sealed class DrawTogether : DrawScope
{
    private bool _isCollecting;

    [field: Authored]
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// The alpha that the parts are drawn with: 0 for an invisible group, else 1, since the group fades as a whole.
    /// </summary>
    public override float ContentAlpha => Alpha > 0 ? 1 : 0;

    protected internal override void Begin(IPainter painter)
    {
        _isCollecting = Alpha < 1;
        if (_isCollecting)
            painter.BeginGroup();
    }

    protected internal override void End(IPainter painter)
    {
        if (_isCollecting)
            painter.EndGroup(Alpha);
    }
}
