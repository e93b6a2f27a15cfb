/*
 * Slides two rows of cards in behind the player's card, parts them around it and then lets the
 * player scroll the result. Init comes first, then Setup, then StartAnimate, whose timer leads to
 * StartMovement. Both rows move alike, but only the left one triggers the outro and calls
 * FinishRow, which sizes the scroll area and enables it. From then on OnFrame carries the scroll
 * offset over to the cards. Skip and Clear stop the movement, and _skipped holds back steps that
 * would still run.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Audio;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents;
using Tilewind.Player;

namespace Tilewind.Levels.Success;

/// <summary>A row of player cards: those ranked above the player, the player, and those below.</summary>
public sealed class SocialCardsPanel : QzvComponent
{
    private const string Outro = "Outro";

    [Authored]
    internal float _timeBeforeStartFriendsCardsMovement = 2;

    [Authored]
    internal float _cardsListMoveTimeIntro = 5;

    [Authored]
    internal Ease _cardsIntroEase = Ease.OutCubic;

    [Authored]
    internal float _pauseBetweenIntroAndOutro = 1;

    [Authored]
    internal float _cardsListMoveTimeOutro = 2;

    /// <summary>The gap on both sides of the player's own card.</summary>
    [Authored]
    internal float _cardsListMoveOffsetOutro = 20;

    [Authored]
    internal Ease _cardsOutroEase = Ease.OutCubic;

    /// <summary>Holds both rows.</summary>
    [Authored]
    internal UiRect? _holdersRoom;

    [Authored]
    internal UiRect _leftHolder = null!;

    [Authored]
    internal UiRect _rightHolder = null!;

    [Authored]
    internal ProfileCardWidget? _ownProfileCard;

    [Authored]
    internal SceneObject _friendCardTemplate = null!;

    [Authored]
    internal List<UiLayoutGroup> _layoutGroups = [];

    [Authored]
    internal UiScrollView _scrollRect = null!;

    [Authored]
    internal UiRect _scrollContent = null!;

    private Tween? _startTimer;
    private Tween? _leftSequence;
    private Tween? _rightSequence;
    private Routine? _soundRoutine;
    private ICoroutineExecutor? _routineExecutor;
    private IAccountManager _accountManager = null!;
    /// <summary>
    /// The content's x at which the cards stand unscrolled. FinishRow sets it and OnFrame measures
    /// the offset from it.
    /// </summary>
    private float _contentInitialPosX;
    /// <summary>
    /// Set by Skip and reset by Setup and Clear. The sound routine relies on it, because
    /// StopMovement stops only the timer and the tweens.
    /// </summary>
    private bool _skipped;

    /// <summary>
    /// Holds inactive cards parented to the left holder, ready for Setup.
    /// </summary>
    private readonly Stack<ProfileCardWidget> _profileCardsPool = [];
    private readonly Stack<ProfileCardWidget> _activeProfileCards = [];
    private int _playSoundsFor;
    private bool _noItems;

    /// <summary>
    /// Is 0 when the own card is missing or destroyed, so the rows then part by the gap alone.
    /// </summary>
    private float OwnWidth => ((UiRect?)_ownProfileCard.OrNull()?.Transform)?.Rect.Width ?? 0;

    public void Init(IContext context)
    {
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _accountManager = context.Resolve<IAccountManager>();
    }

    /// <summary>
    /// Animates the cards in and calls back when they stop. The callback is not called if the animation is skipped.
    /// </summary>
    public void StartAnimate(Action? onCompleted)
    {
        // With no other cards there is nothing to slide, so the outro plays at once and the
        // callback runs before this method returns.
        if (_noItems)
        {
            ShowOwnCard();
            _ownProfileCard?.SetAnimatorTrigger(Outro);
            _scrollRect.Enabled = false;
            onCompleted?.Invoke();
            return;
        }

        if (_layoutGroups.Count == 0)
            throw new InvalidOperationException("No layout groups specified");

        // MoveRow and FinishRow read the widths of the rows, so the layout is brought up to date
        // before the timer starts.
        _layoutGroups.ForEach(static group => group.ArrangeNow());
        ShowOwnCard();
        _startTimer = Rx.Invoke(_timeBeforeStartFriendsCardsMovement, _ => StartMovement(onCompleted));
    }

    /// <summary>
    /// Leaves the cards where they are and scrolling as it was. Until Setup or Clear resets the
    /// flag, a new StartAnimate would end in StartMovement without moving the rows.
    /// </summary>
    public void Skip()
    {
        StopMovement();
        _skipped = true;
    }

    /// <summary>
    /// Undoes what Setup, the animation and scrolling have changed, so that the panel can be filled
    /// again. The pooled cards are kept.
    /// </summary>
    public void Clear()
    {
        StopMovement();
        _skipped = false;
        ReturnCards();
        if (_ownProfileCard.OrNull() is { } own)
        {
            own.SceneObject.SetActive(false);
            own.Clear();
            SetAnchoredX(own.Transform, 0);
        }

        ResetHolder(_leftHolder);
        ResetHolder(_rightHolder);
        _routineExecutor?.StopCoroutine(_soundRoutine);
        _soundRoutine = null;
        _scrollRect.Enabled = false;
        _scrollRect.HorizontalPosition = 0;
        SetAnchoredX(_holdersRoom, 0);
        // Content as wide as its view leaves nothing to scroll.
        _scrollContent.SizeDelta = _scrollContent.SizeDelta with { X = _scrollRect.View.Rect.Width };
    }

    /// <summary>The cards follow the finger.</summary>
    protected override void OnFrame()
    {
        if (!_scrollRect.Enabled)
            return;

        // If the content started at 30 and now stands at -50, the own card and the rows are both
        // placed at -80.
        float x = _scrollContent.AnchoredPosition.X - _contentInitialPosX;
        SetAnchoredX(_ownProfileCard.OrNull()?.Transform, x);
        SetAnchoredX(_holdersRoom, x);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopMovement();
        _routineExecutor?.StopCoroutine(_soundRoutine);
    }

    private static void SetAnchoredX(Transform? part, float x)
    {
        // A missing or destroyed part is passed over, so callers need not check for it.
        if (part.OrNull() is UiRect rect)
            rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
    }

    private static void ResetHolder(UiRect holder)
    {
        holder.LocalPosition = Vector3.Zero;
        holder.SizeDelta = Vector2.Zero;
        holder.SceneObject.SetActive(false);
    }

    private void ShowOwnCard() => _ownProfileCard.SetActiveSafe(true);

    private void StartMovement(Action? onCompleted)
    {
        _startTimer = null;
        if (_skipped)
            return;

        _soundRoutine = _routineExecutor!.StartCoroutine(PlaySounds());
        // The callbacks hang on the left row alone so that they run once. Both rows use the same
        // times and thus reach each step together.
        _leftSequence = MoveRow(_leftHolder, -1, TriggerOutro, () => FinishRow(onCompleted))
            .WhenDone(() => _leftSequence = null);
        _rightSequence = MoveRow(_rightHolder, 1, null, null).WhenDone(() => _rightSequence = null);
    }

    private Tween MoveRow(UiRect holder, int direction, Action? arrived, Action? parted)
    {
        float cardWidth = ((UiRect)_friendCardTemplate.Transform).Rect.Width;
        // Both rows start the same distance to the left, which keeps them aligned on the way in.
        // With a right row of 300 and cards of 100, that is 700.
        float shift = _rightHolder.Rect.Width + (4 * cardWidth);
        holder.LocalPosition -= new Vector3(shift, 0, 0);
        holder.SceneObject.SetActive(true);
        // Half the own card plus the gap: with a width of 200 and a gap of 20, the left row ends
        // at -120 and the right one at 120.
        float aside = ((OwnWidth / 2) + _cardsListMoveOffsetOutro) * direction;
        return Tweens.Chain(holder)
            .Then(holder.LocalMoveXTo(0, _cardsListMoveTimeIntro).WithEase(_cardsIntroEase))
            .ThenCall(() => arrived?.Invoke())
            .ThenWait(_pauseBetweenIntroAndOutro)
            .Then(holder.LocalMoveXTo(aside, _cardsListMoveTimeOutro).WithEase(_cardsOutroEase))
            .ThenCall(() => parted?.Invoke());
    }

    private void TriggerOutro()
    {
        if (_skipped)
            return;

        _ownProfileCard.OrNull()?.SetAnimatorTrigger(Outro);
        foreach (ProfileCardWidget card in _activeProfileCards)
            card.SetAnimatorTrigger(Outro);
    }

    /// <summary>Ends the row's animation and lets the player scroll it.</summary>
    private void FinishRow(Action? onCompleted)
    {
        if (_skipped)
            return;

        if (_ownProfileCard.OrNull() is { } own)
        {
            var card = (UiRect)own.Transform;
            UiRect view = _scrollRect.View;
            // The view is narrowed to the own card and centred on it, while the content below
            // spans both rows.
            view.SizeDelta = view.SizeDelta with { X = card.Rect.Width };
            view.AnchoredPosition = view.AnchoredPosition with { X = LeftOf(card) + (card.Rect.Width / 2) };
        }

        // With an own card of 200, gaps of 20 and rows of 300 and 500, the content is 1040 wide.
        float width = OwnWidth + (2 * _cardsListMoveOffsetOutro) + _leftHolder.Rect.Width + _rightHolder.Rect.Width;
        // The midpoint between the left edge of the left row and the right edge of the right row.
        // In the same example the edges lie at -420 and 620, so the middle is 100.
        float middle = (LeftOf(_leftHolder) + LeftOf(_rightHolder) + _rightHolder.Rect.Width) / 2;
        _contentInitialPosX = middle - _scrollRect.View.LocalPosition.X;
        _scrollContent.SizeDelta = _scrollContent.SizeDelta with { X = width };
        _scrollContent.AnchoredPosition = _scrollContent.AnchoredPosition with { X = _contentInitialPosX };
        // Enabled only after the start position is stored and applied, as OnFrame begins to copy
        // the offset now; the first offset is 0, so nothing jumps.
        _scrollRect.Enabled = true;
        onCompleted?.Invoke();
    }

    /// <summary>
    /// Rect.X is the left edge relative to the pivot: a centred pivot at 50 and a width of 200 give
    /// -50.
    /// </summary>
    private static float LeftOf(UiRect rect) => rect.LocalPosition.X + rect.Rect.X;

    /// <summary>Spreads one sound for each card after the player's over the time in which the cards come in.</summary>
    private IEnumerator PlaySounds()
    {
        for (int i = 0; i < _playSoundsFor; i++)
        {
            // The wait comes before the sound: with 4 cards and an intro of 5 seconds, sounds play
            // at about 1.25, 2.5, 3.75 and 5. With no cards after the player, the loop does not
            // run.
            yield return Wait.Seconds(_cardsListMoveTimeIntro / _playSoundsFor);
            if (_skipped)
                yield break;

            AudioProxy.PlaySound("SocialCardsMovementLoop");
        }

        yield return null;
    }

    private void StopMovement()
    {
        _startTimer?.Stop();
        _leftSequence?.Stop();
        _rightSequence?.Stop();
        _startTimer = _leftSequence = _rightSequence = null;
    }

    public void PrewarmPool(int count)
    {
        for (int i = 0; i < count; i++)
            _profileCardsPool.Push(MakeCard(_leftHolder));
    }

    /// <param name="resourceProvider">Has the crowns of the best three.</param>
    /// <param name="entries">Ordered by rank.</param>
    /// <param name="ownScore">Stands on the player's card.</param>
    public void Setup(Match3ResourceProvider resourceProvider, IReadOnlyList<LeaderboardItem> entries, int ownScore)
    {
        _skipped = false;
        string? ownUid = _accountManager.Profile?.Uid;
        // Setup goes on without a uid: no entry matches, so all of them land in the left row and
        // the own card is not filled.
        if (string.IsNullOrEmpty(ownUid))
            QzvDebug.LogError(LogCat.Match3, "[SocialCardsPanel] No uid for local player found");

        _playSoundsFor = 0;
        _noItems = entries.Count == 0;
        if (_noItems)
        {
            var alone = new LeaderboardItem(GameConstants.DeduriAvatarUrl, ownScore, "Player", "") { Rank = 1 };
            _ownProfileCard?.Setup(resourceProvider, alone, isOwn: true, ownScore).Forget();
            return;
        }

        UiRect holder = _leftHolder;
        int siblingIndex = 0;
        for (int i = 0; i < entries.Count; i++)
        {
            if (!string.IsNullOrEmpty(ownUid) && entries[i].Uid == ownUid)
            {
                _ownProfileCard?.Setup(resourceProvider, entries[i], isOwn: true, ownScore).Forget();
                holder = _rightHolder;
                siblingIndex = 0;
                _playSoundsFor = entries.Count - i - 1;
                continue;
            }

            ProfileCardWidget card = _profileCardsPool.Count > 0 ? _profileCardsPool.Pop() : MakeCard(holder);
            card.Transform.SetParent(holder, keepWorldPlace: false);
            card.Transform.SiblingIndex = siblingIndex++;
            card.Setup(resourceProvider, entries[i], isOwn: false, ownScore: -1).Forget();
            card.SceneObject.SetActive(true);
            _activeProfileCards.Push(card);
        }
    }

    private ProfileCardWidget MakeCard(UiRect holder)
    {
        SceneObject card = Templates.Copy(_friendCardTemplate, holder);
        // Stays hidden until Setup has filled and placed it, so prewarmed cards do not show.
        card.SetActive(false);
        return card.Get<ProfileCardWidget>()!;
    }

    private void ReturnCards()
    {
        while (_activeProfileCards.TryPop(out ProfileCardWidget? card))
        {
            // A crown still loading for this card sees the provider gone and is released instead
            // of appearing on a pooled card.
            card.Clear();
            card.Transform.SetParent(_leftHolder, keepWorldPlace: false);
            card.SceneObject.SetActive(false);
            _profileCardsPool.Push(card);
        }
    }
}
