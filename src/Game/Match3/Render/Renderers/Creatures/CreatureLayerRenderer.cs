using Engine.Clips;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>Draws a small creature that appears, idles and reacts to taps.</summary>
public abstract class CreatureLayerRenderer : TileLayerRendererBase
{
    [Authored]
    internal SkeletonView? _skeleton;

    // Empty names play nothing.
    [Authored]
    internal string _spawnAnimName = "";

    [Authored]
    internal string _tapFeedbackName = "";

    [Authored]
    internal string _previewAnimName = "";

    [Authored]
    internal string _visitorPreviewStateName = "";

    /// <summary>The clip that loops while nothing else plays.</summary>
    protected abstract string IdleAnimation { get; }

    public void UnHide() => _skeleton?.SceneObject.SetActive(true);

    public void Hide() => _skeleton?.SceneObject.SetActive(false);

    public virtual void OnSpawn()
    {
        UnHide();
        PlayThenIdle(_spawnAnimName);
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_tapFeedbackName.Length > 0)
            PlayThenIdle(_tapFeedbackName);
    }

    public override void PlayPreview()
    {
        UnHide();
        if (_previewAnimName.Length > 0)
            _skeleton?.Play(_previewAnimName, loops: true);
    }

    public override void PlayVisitorPreview()
    {
        if (_visitorPreviewStateName.Length > 0)
            _skeleton?.Play(_visitorPreviewStateName);
    }

    /// <summary>Plays the default tap feedback, for creatures without a clip for it.</summary>
    protected void Swell(ITileLayerView? layerView) => base.PlayTapFeedback(layerView);

    protected void PlayThenIdle(string clip)
    {
        _skeleton?.ClearClips();
        if (clip.Length > 0)
            _skeleton?.Play(clip);

        if (IdleAnimation.Length > 0)
            _skeleton?.Queue(IdleAnimation, loops: true);
    }
}
