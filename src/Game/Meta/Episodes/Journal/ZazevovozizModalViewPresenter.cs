/*
 * Fills the journal's list from a view model, scrolls to the scene in progress and passes taps on
 * the entries to outside listeners. Play, view and icon taps are forwarded at once. A build tap
 * first plays an animation, whose trigger fades the entries out, and the build event follows when
 * the fade is over. Entries are kept by scene uid between calls of Setup, which must therefore
 * undo what the last build tap left behind.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>
/// The album of scenes, ending in a placeholder for those to come. Entries are made once and filled at each opening.
/// </summary>
public sealed class ZazevovozizModalViewPresenter : ModalsViewPresenter, IZazevovozizModalViewPresenter
{
    private const string BuildState = "Zazevovoziz_BuildButtonPush";

    [Authored]
    internal UiScrollView _scrollView = null!;

    [Authored]
    internal UiRect _scrollContent = null!;

    [Authored]
    internal ZazevovozizSceneItem _sceneItemPrefab = null!;

    [Authored]
    internal UiRect _lockedSceneItem = null!;

    [Authored]
    internal HudMotion _lockedSpeechBubble = null!;

    [Authored]
    internal Animator _animator = null!;

    /// <summary>
    /// Keyed by scene uid. A later Setup finds its entries here instead of copying the pattern
    /// again.
    /// </summary>
    private readonly Dictionary<string, ZazevovozizSceneItem> _activeSceneItems = [];
    private bool _isSpeechBubbleShown;

    /// <summary>The scene whose build button was tapped; null while no such tap is being played.</summary>
    private string? _buildSceneUid;
    private UiRect? _currentSceneItem;

    public event Action<string>? OnScenePlayClicked;

    public event Action<string>? OnSceneViewClicked;

    public event Action<string>? OnSceneBuildClicked;

    public event Action<string>? OnSceneIconClicked;

    public void Setup(ZazevovozizModalViewModel viewModel)
    {
        // Accepts build taps again, and keeps a delayed report from an earlier tap from raising
        // the event.
        _buildSceneUid = null;
        foreach (ZazevovozizSceneItemModel model in viewModel.AllScenes)
        {
            ZazevovozizSceneItem item = ItemOf(model.SceneUid);
            item.Init(model);
            // The models are records, so this compares their contents and not their references.
            if (model == viewModel.CurrentScene)
                _currentSceneItem = (UiRect)item.Transform;

            if (model == viewModel.AllScenes[^1])
                item.HideSeparator();
        }

        _lockedSceneItem.MoveToFront();
        // Setup runs again on the same view, so the handler is removed first to keep a single
        // subscription.
        _scrollView.Changed.Remove(OnScroll);
        _scrollView.Changed.Add(OnScroll);
        ScrollTo(_currentSceneItem ?? _lockedSceneItem);
        ShowSpeechBubble(true);
    }

    [AnimationTriggered(BuildState)]
    public void OnSceneBuildAnimationComplete()
    {
        foreach (ZazevovozizSceneItem item in _activeSceneItems.Values)
            item.PlayOutroAnimation();

        // Waits exactly as long as the entries take to fade, so listeners hear of the build when
        // the list is gone from sight.
        Tweens.Delay(ZazevovozizSceneItem.OutroSeconds, ReportBuild, this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _activeSceneItems.Clear();
        _scrollView.Changed.Remove(OnScroll);
    }

    private ZazevovozizSceneItem ItemOf(string sceneUid)
    {
        if (_activeSceneItems.TryGetValue(sceneUid, out ZazevovozizSceneItem? item))
            return item;

        item = _activeSceneItems[sceneUid] = Templates.Copy(_sceneItemPrefab, _scrollContent, active: true);
        item.SceneObject.Name = sceneUid;
        // Wired once, when the entry is made; the early return above prevents double
        // subscriptions. The lambdas read the presenter's events at the tap, so listeners may come
        // later than the entry.
        item.OnPlayButtonClicked += uid => OnScenePlayClicked?.Invoke(uid);
        item.OnViewButtonClicked += uid => OnSceneViewClicked?.Invoke(uid);
        item.OnSceneIconClicked += uid => OnSceneIconClicked?.Invoke(uid);
        item.OnBuildButtonClicked += StartBuildAnimation;
        return item;
    }

    private void StartBuildAnimation(string sceneUid)
    {
        // The uid is kept until the next Setup, so further build taps on any entry are ignored,
        // even after the report.
        if (_buildSceneUid is not null)
            return;

        _buildSceneUid = sceneUid;
        _animator.Play(BuildState);
    }

    private void ReportBuild()
    {
        if (_buildSceneUid is { } sceneUid)
            OnSceneBuildClicked?.Invoke(sceneUid);
    }

    /// <summary>Brings an entry to the second row, as far as the list reaches.</summary>
    private void ScrollTo(UiRect target)
    {
        UiColumn column = _scrollContent.SceneObject.Get<UiColumn>()!;
        // Entries may just have been added or reordered, and the positions read below are valid
        // only after the column is laid out.
        column.ArrangeNow();
        // Distance from the content's top to the target's top. With padding 16, height 288 and
        // spacing 44 the third entry has 16 + 2 * 332 = 680. One row less gives a scroll of 348;
        // the first entry gives 16 - 332 = -316, which is clamped to 0.
        float top = _scrollContent.Rect.YMax - (target.LocalPosition.Y + target.Rect.YMax);
        // Not below 0 when the list is shorter than the view, since Math.Clamp throws if its
        // maximum is under its minimum.
        float farthest = Math.Max(0, column.NeedsAlong(Axis.Vertical).Preferred - _scrollView.View.Size.Y);
        _scrollView.StopMovement();
        _scrollContent.SetAnchoredPosY(Math.Clamp(top - target.Size.Y - column.Spacing, 0, farthest));
    }

    /// <summary>The bubble goes when its entry has scrolled up to the title.</summary>
    private void OnScroll(Vector2 position) =>
        ShowSpeechBubble(_scrollView.View.ToLocal(_lockedSceneItem.Position).Y < _scrollView.View.Rect.YMax);

    private void ShowSpeechBubble(bool isShown)
    {
        // Scrolling calls this at each change, and the motion should start only when the state
        // really flips.
        if (isShown == _isSpeechBubbleShown)
            return;

        _isSpeechBubbleShown = isShown;
        if (isShown)
            _lockedSpeechBubble.Show();
        else
            _lockedSpeechBubble.Hide();
    }
}
