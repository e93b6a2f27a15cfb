/*
 * Adds a rest pose on Init and a preview that replays the appearance.
 */
namespace Tilewind.Match3.Render.Renderers.Creatures;

public sealed class MagicHatLayerRenderer : EmptyingLayerRenderer
{
    public override void Init()
    {
        _skeleton?.ClearClips();
        _skeleton?.ShowAtRest();
    }

    public override void PlayPreview() => _skeleton?.Play(_appearAnimName);
}
