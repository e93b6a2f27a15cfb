/*
 * Plays a money bag's clips and hides the bag part of the way through its match clip. PlayDestroy
 * stores its ending in an AwaitedEnd, which the delayed call or the disabling of the layer sets
 * off, whichever comes first. Afterwards the skeleton stays off until Activate.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class MoneyBagLayerRenderer : TileLayerRendererBase
{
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

    private readonly AwaitedEnd _destroyEnd = new();

    public void Activate() => Switch(isOn: true);

    public void PLayAppear()
    {
        // An empty clip name means that there's no entrance, so the bag goes straight to idle.
        if (_appearName.Length == 0)
            _skeleton?.Play(_idleName);
        else
            _skeleton.PlayThenIdle(_appearName, _idleName);
    }

    public void PlayIdle() => _skeleton.Idle(_idleName);

    public void PlayDestroy(Action? onDone)
    {
        AudioProxy.PlaySound("MoneyBagDestroy");
        _destroyEnd.Begin(() =>
        {
            Switch(isOn: false);
            onDone?.Invoke();
        });
        _skeleton?.Play(_matchName);
        // A clip of 2 seconds with a ratio of 0.7 ends the bag after 1.4 seconds; without a
        // skeleton the delay is 0.
        float seconds = (_skeleton?.LengthOf(_matchName) ?? 0) * _disappearAnimCutoffRatio;
        InvokeWhileShown(seconds, _destroyEnd.Come);
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        base.PlayTapFeedback(layerView);
        if (_tapFeedbackName.Length > 0)
            _skeleton.PlayThenIdle(_tapFeedbackName, _idleName);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A layer that is disabled in mid-clip still has to report its end, or the caller would
        // wait on.
        _destroyEnd.Come();
    }

    private void Switch(bool isOn)
    {
        if (_skeleton is not null)
            _skeleton.Enabled = isOn;
    }
}
