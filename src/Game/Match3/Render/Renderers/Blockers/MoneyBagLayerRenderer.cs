using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Routines;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class MoneyBagLayerRenderer : TileLayerRendererBase
{
    private const float LatestIdleSeconds = 3;

    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal string _idleName = "Idle";

    [Authored]
    internal string _appearName = "Appear";

    [Authored]
    internal string _matchName = "Match";

    [Authored]
    internal string _tapFeedbackName = "Tap";

    /// <summary>The share of the match clip after which the bag vanishes.</summary>
    [Authored]
    internal float _disappearAnimCutoffRatio = 0.7f;

    private Action? _currentDestroyCallback;

    public void Activate()
    {
        if (_skeleton is not null)
            _skeleton.Enabled = true;
    }

    public void PLayAppear()
    {
        if (_appearName.Length == 0)
            _skeleton?.Play(_idleName);
        else
            PlayThenIdle(_appearName);
    }

    public void PlayIdle()
    {
        _skeleton?.Play(_idleName, loops: true);
        _skeleton?.Queue(_idleName, loops: true, ShowRandom.Between(0, LatestIdleSeconds));
    }

    public void PlayDestroy(Action? onDone)
    {
        AudioProxy.PlaySound("MoneyBagDestroy");
        _currentDestroyCallback = onDone;
        _skeleton?.Play(_matchName);
        float seconds = (_skeleton?.LengthOf(_matchName) ?? 0) * _disappearAnimCutoffRatio;
        Rx.Invoke(seconds, _ => EndDestroy());
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        base.PlayTapFeedback(layerView);
        if (_tapFeedbackName.Length > 0)
            PlayThenIdle(_tapFeedbackName);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndDestroy();
    }

    private void EndDestroy()
    {
        if (_currentDestroyCallback is not { } callback)
            return;

        _currentDestroyCallback = null;
        if (_skeleton is not null)
            _skeleton.Enabled = false;

        callback();
    }

    private void PlayThenIdle(string clip)
    {
        _skeleton?.Play(clip);
        _skeleton?.Queue(_idleName, loops: true);
    }
}
