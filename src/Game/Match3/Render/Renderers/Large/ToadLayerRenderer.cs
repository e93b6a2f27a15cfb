/*
 * Drives a toad's skeleton and the leaf below it through appearing, idling, naps, hits and
 * destruction. Idling is a chain: Go hooks the end of a clip to ChooseNext, which picks the next
 * clip and passes it to Go again. Hits, taps and the appear clip join that chain by queueing an
 * idle through PlayIdle. _currentSleepCount carries a nap from one link to the next, and
 * _destroyEnd collects the possible ends of a destruction.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A toad on a leaf: it idles, takes naps, and is angry when it is hit.</summary>
public sealed class ToadLayerRenderer : DelayedAppearLayerRenderer
{
    private const float ToadToHelpPanelRatio = 0.82f;
    private const string DestroyTileBg = "Destroy";

    /// <summary>
    /// Holds the onDone of PlayDestroy until the end clip, the timeout or OnDisabled calls Come.
    /// </summary>
    private readonly AwaitedEnd _destroyEnd = new();

    [Authored]
    internal SkeletonView? _skeleton;

    /// <summary>Receives the clip events of the leaf's animator.</summary>
    [Authored]
    internal ToadAnimatorEventHandler? _toadAnimatorEventHandler;

    /// <summary>Animates the leaf under the toad.</summary>
    [Authored]
    internal Animator? _toadTileBgAnimator;

    [Authored]
    internal string _appearAnim = "appear";

    /// <summary>
    /// The alternative clip is taken when a random draw is at or below this value. Both clip names
    /// default to "appear", so the choice shows only once one of them is changed.
    /// </summary>
    [Authored]
    internal float _appear1Probability = 0.5f;

    /// <summary>An alternative appear clip; empty if there is only one.</summary>
    [Authored]
    internal string _appearAnim1 = "appear";

    [Authored]
    internal string _idle0Anim = "idle_lazy";

    /// <summary>
    /// Drawn only after the draw for a nap has failed, so it is the share among waking idles and
    /// not among all choices.
    /// </summary>
    [Authored]
    internal float _idle1Probability = 0.3f;

    [Authored]
    internal string _idle1Anim = "idle_lazy_var";

    [Authored]
    internal float _sleepProbability = 0.05f;

    /// <summary>
    /// Inclusive, unlike the maximum: the defaults 3 and 10 give naps of 3 to 9 loops.
    /// </summary>
    [Authored]
    internal int _sleepCountMin = 3;

    /// <summary>Exclusive upper bound on the number of sleep loops in one nap.</summary>
    [Authored]
    internal int _sleepCountMax = 10;

    [Authored]
    internal string _sleepEnterAnim = "idletosleep";

    [Authored]
    internal string _sleepLoopAnim = "sleeploop";

    [Authored]
    internal string _sleepEndAnim = "sleeptoidle";

    [Authored]
    internal int _afterMatchLoopCountMin;

    /// <summary>
    /// Inclusive, as PlayHit adds 1 to the bound: the defaults give 0 to 3 angry loops.
    /// </summary>
    [Authored]
    internal int _afterMatchLoopCountMax = 3;

    [Authored]
    internal string _afterMatchLoopAnim = "idle_angry_loop";

    [Authored]
    internal string _afterMatchEndAnim = "idle_angry";

    [Authored]
    internal string _matchAnim = "fly_release";

    /// <summary>The clip for a tap, played instead of the default scale feedback.</summary>
    [Authored]
    internal string _tapFeedbackAnim = "idle_angry_2";

    [Authored]
    internal string _previewAnim = "idle_lazy_var";

    [Authored]
    internal string _destroyAnim = "end";

    [Authored]
    internal string _sleepSoundUid = "toad_sleep";

    [Authored]
    internal string _appearSoundUid = "toad_appear";

    /// <summary>The seconds after which the destruction ends even if its clip has not.</summary>
    [Authored]
    internal float _destroyAnimationFailsafeTimeout = 5;

    /// <summary>
    /// The sleep loops left in the current nap, counting the one that is playing; 0 while awake.
    /// </summary>
    private int _currentSleepCount;

    public override void Init()
    {
        _skeleton?.SceneObject.SetActive(true);
        _skeleton?.ClearClips();
        _skeleton?.ShowAtRest();
    }

    /// <param name="size">The cells on each side.</param>
    public void Setup(int size)
    {
        if (Content is not { } content)
            return;

        // A size of 0 or less counts as one cell. A size of 2 spreads the content over two cells
        // and doubles its scale.
        int cells = Math.Max(1, size);
        content.UpdateRectForTile(0, cells);
        content.LocalScale = new Vector3(cells, cells, 1);
    }

    public override void OnRefresh()
    {
        base.OnRefresh();
        // Starts the idle chain only if nothing is playing, so a refresh does not cut off a hit or
        // a nap.
        if (!IsHidden && _skeleton?.Playing is null)
            PlayIdle(append: false);
    }

    /// <summary>
    /// Appending lets the current clips finish first; otherwise the idle replaces them at once.
    /// Either way its end leads to ChooseNext.
    /// </summary>
    public void PlayIdle(bool append) => Go(append ? _skeleton?.Queue(_idle0Anim, loops: false) : _skeleton?.Play(_idle0Anim));

    /// <summary>Plays the hit animation, unless the toad has not appeared yet.</summary>
    public void PlayHit()
    {
        if (IsHidden)
            return;

        _skeleton?.Play(_matchAnim);
        _skeleton?.Queue(_afterMatchEndAnim, loops: false);
        for (int left = ShowRandom.Between(_afterMatchLoopCountMin, _afterMatchLoopCountMax + 1); left > 0; left--)
            _skeleton?.Queue(_afterMatchLoopAnim, loops: false);

        PlayIdle(append: true);
        AudioProxy.PlaySound("ToadHit");
    }

    public void PlayDestroy(Action? onBaseDestroyed, Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        // The leaf reports its own destruction through the handler, apart from the toad's clips,
        // so the two callbacks can come at different times.
        if (_toadAnimatorEventHandler is { } handler)
            handler.BaseDestroyed = onBaseDestroyed;

        _toadTileBgAnimator.SafeSetTrigger(DestroyTileBg);
        // Two clips in a row: the match clip first, then the end clip, whose finish completes the
        // destruction.
        _skeleton.PlayToEnd(_matchAnim, () =>
        {
            PlaySoundIfShown("ToadDestroy");
            _skeleton.PlayToEnd(_destroyAnim, _destroyEnd.Come);
        });
        InvokeWhileShown(_destroyAnimationFailsafeTimeout, _destroyEnd.Come);
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        if (_tweenTapFeedbackSettings.IsEnabled)
        {
            base.PlayTapFeedback(layerView);
            return;
        }

        // Reached only when the scale feedback is switched off, so a tap gives one kind of
        // feedback and not both.
        _skeleton?.Play(_tapFeedbackAnim);
        PlayIdle(append: true);
    }

    public override void PlayPreview()
    {
        _skeleton?.SceneObject.SetActive(true);
        if (Content is { } content)
        {
            // Replaces the rectangle and scale from Setup with those of the help panel; Setup has
            // to run again before the toad is used on a board.
            content.UpdateRectForTile(TileHelpMinOffset, TileHelpMaxOffset);
            content.LocalScale = new Vector3(ToadToHelpPanelRatio, ToadToHelpPanelRatio, 1);
        }

        _skeleton?.Play(_previewAnim, loops: true);
    }

    public override void PlayVisitorPreview() => PlayPreview();

    public override void Hide()
    {
        base.Hide();
        _skeleton?.SceneObject.SetActive(false);
    }

    protected override void OnAppearAfterDelayAfterBaseCall()
    {
        // Must come before Play: Hide has switched the skeleton off, and Init would clear a clip
        // started earlier.
        Init();
        bool isOtherWay = _appearAnim1.Length > 0 && ShowRandom.Next() <= _appear1Probability;
        _skeleton?.Play(isOtherWay ? _appearAnim1 : _appearAnim);
        PlayIdle(append: true);
        PlaySoundIfShown(_appearSoundUid);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Without this, a toad disabled in mid-nap would go on with the old count when it is next
        // used.
        _currentSleepCount = 0;
        // Completes a destruction that was cut short, so its caller is not left waiting.
        _destroyEnd.Come();
        Hide();
        ResetToDefault();
    }

    private void Go(ClipRun? run)
    {
        // The run is null when there is no skeleton, and the chain then ends here.
        if (run is not null)
            run.Completed = _ => ChooseNext();
    }

    private void ChooseNext()
    {
        // With a count of 3, the first loop is already playing. Its end gives 2 and another loop,
        // the next end gives 1 and the third loop, and the one after gives 0 and the waking clip.
        // The choice after that is free again.
        if (_currentSleepCount > 0)
        {
            _currentSleepCount--;
            if (_currentSleepCount > 0)
                Snore();

            Go(_skeleton?.Play(_currentSleepCount > 0 ? _sleepLoopAnim : _sleepEndAnim));
        }
        else if (ShowRandom.Next() <= _sleepProbability)
        {
            _currentSleepCount = ShowRandom.Between(_sleepCountMin, _sleepCountMax);
            _skeleton?.Play(_sleepEnterAnim);
            Snore();
            ClipRun? firstLoop = _skeleton?.Queue(_sleepLoopAnim);
            // Snores when the queued loop really begins, not when it is queued behind the enter
            // clip.
            if (firstLoop is not null)
                firstLoop.Started = _ => Snore();

            Go(firstLoop);
        }
        else
        {
            Go(_skeleton?.Play(ShowRandom.Next() <= _idle1Probability ? _idle1Anim : _idle0Anim, loops: false));
        }
    }

    private void Snore() => AudioProxy.PlaySound(_sleepSoundUid);
}
