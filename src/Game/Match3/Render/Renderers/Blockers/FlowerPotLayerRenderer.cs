using Engine.Clips;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class FlowerPotLayerRenderer : TileLayerRendererBase
{
    private const string Intro = "pot_with_flower_intro";
    private const string IdleClosed = "pot_with_flower_closed_idle";
    private const string Reveal = "pot_with_flower_reveal";
    private const string OpenIdle = "pot_with_flower_open_idle";

    [Authored]
    internal SkeletonView? _skeletalGraphic;

    /// <summary>How long the effects of a broken pot show, in seconds.</summary>
    [field: Authored]
    public float DestroyDuration { get; internal set; } = 2;

    /// <summary>Shows a pot that nothing has hit yet.</summary>
    /// <param name="isOpen">Whether its flower is open because one more hit breaks it.</param>
    public void ResetView(bool isOpen) => _skeletalGraphic.PlayThenIdle(Intro, isOpen ? OpenIdle : IdleClosed);

    public override void PlayPreview() => ResetView(isOpen: false);

    public void PlayReveal() => _skeletalGraphic.PlayThenIdle(Reveal, OpenIdle);

    public void PlayDestroy() => SceneObject.SetActive(false);
}
