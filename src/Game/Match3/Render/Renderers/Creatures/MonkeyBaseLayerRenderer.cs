/*
 * Draws a monkey whose skin shows the bananas it has left. SetLayer stores the number and
 * refreshes; while the monkey is hidden nothing is played, and the skin is put on when it appears.
 * PlayHit chains the clips of losing a banana, and PlayDestroy lifts the figure and plays the hit
 * and destroy clips in turn. Disabling the object undoes the lift and completes a destroy that is
 * still pending. Subclasses can replace the setup, the hit and the release of the last banana.
 */
using Tilewind.App.Audio;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>A monkey that loses a banana with every hit.</summary>
public abstract class MonkeyBaseLayerRenderer : HiddenFigureLayerRenderer
{
    [Authored]
    internal string _appearAnimName = "Appear";

    [Authored]
    internal string _hitAnimName = "Match";

    [Authored]
    internal string _afterHit1AnimName = "Lost_banana";

    [Authored]
    internal string _afterHit2AnimName = "Get_banana";

    [Authored]
    internal string _idleAnimName = "Idle";

    [Authored]
    internal string _destroyAnimName = "Destroy";

    [Authored]
    internal string _tapFeedbackName = "Tap";

    [Authored]
    internal string _previewAnimName = "";

    [Authored]
    internal string _destroySoundUid = "MonkeyHit";

    /// <summary>Seconds before the destroy sound plays.</summary>
    [Authored]
    internal float _destroySoundDelay = 0.5f;

    /// <summary>The skin for each number of remaining bananas, starting at one.</summary>
    [Authored]
    internal string[] _layersNames = ["1_banana", "2_banana", "3_banana"];

    /// <summary>Shown when the monkey lets go of its last banana.</summary>
    [Authored]
    internal ActivePoolItem? _destroyObject;

    [Authored]
    internal string _visitorPreviewStateName = "InfoScreen";

    [Authored]
    internal int _sortingOrderChangeOnDestroy = 10;

    private readonly AwaitedEnd _destroyEnd = new();
    private readonly LiftedFigure _lifted = new();
    private int _currentLevel;

    public virtual void Setup()
    {
        _skeleton?.ClearClips();
        _skeleton?.ShowAtRest();
    }

    public void SetLayer(int layer)
    {
        // Stored even while hidden, as the appearance reads it later.
        _currentLevel = layer;
        OnRefresh();
    }

    public override void OnRefresh()
    {
        base.OnRefresh();
        if (IsHidden)
            return;

        RefreshSkin();
        PlayIdle();
    }

    public void PlayIdle() => _skeleton.Idle(_idleAnimName);

    public virtual void PlayHit()
    {
        // Play starts the chain and the queued clips follow in this order, ending in the idle
        // loop.
        _skeleton?.Play(_hitAnimName);
        _skeleton?.Queue(_afterHit1AnimName);
        _skeleton?.Queue(_afterHit2AnimName);
        _skeleton?.Queue(_idleAnimName, loops: true);
        AudioProxy.PlaySound("MonkeyHit");
    }

    public void PlayDestroy(Action? onDone)
    {
        // The callback is stored first, so that either the last clip or OnDisabled can complete
        // it.
        _destroyEnd.Begin(onDone);
        _lifted.Lift(SceneObject, _sortingOrderChangeOnDestroy);
        _skeleton.PlayToEnd(_hitAnimName, () =>
        {
            // It may have been switched off in between.
            if (ActiveAndEnabled)
                DestroyObject();

            // Starts after the hit clip, so the caller waits for both.
            _skeleton.PlayToEnd(_destroyAnimName, _destroyEnd.Come);
        });
        // Timed from the start of the destroy, not from a clip; a delay of 0 plays the sound at
        // once.
        if (_destroySoundDelay > 0)
            InvokeWhileShown(_destroySoundDelay, () => AudioProxy.PlaySound(_destroySoundUid));
        else
            AudioProxy.PlaySound(_destroySoundUid);
    }

    public virtual void DestroyObject() => _destroyObject?.OnSpawn();

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_tapFeedbackName.Length > 0)
            _skeleton.PlayThenIdle(_tapFeedbackName, _idleAnimName);
    }

    public override void PlayPreview()
    {
        Show();
        if (_previewAnimName.Length == 0)
            PlayIdle();
        else
            _skeleton?.Play(_previewAnimName, loops: true);
    }

    public override void PlayVisitorPreview()
    {
        if (_visitorPreviewStateName.Length == 0)
            return;

        // The info screen shows the monkey with one banana, and this level stays until the next
        // SetLayer.
        _currentLevel = 1;
        RefreshSkin();
        _skeleton?.Play(_visitorPreviewStateName);
    }

    protected override void OnAppearAfterDelayAfterBaseCall()
    {
        RefreshSkin();
        _skeleton.PlayThenIdle(_appearAnimName, _idleAnimName);
        _skeleton.IdleOutOfStep(_idleAnimName);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetToDefault();
        // The order goes back before the waiting caller is told, so a pooled object is not reused
        // in its lifted state.
        _lifted.Lower();
        _destroyEnd.Come();
        _destroyObject?.OnRelease();
    }

    /// <summary>
    /// Level 3 takes index 2, "3_banana"; level 0 is held at index 0. The array needs at least one
    /// name, since Clamp throws when its upper bound is below the lower.
    /// </summary>
    private void RefreshSkin() => _skeleton?.SetSkin(_layersNames[Math.Clamp(_currentLevel - 1, 0, _layersNames.Length - 1)]);
}
