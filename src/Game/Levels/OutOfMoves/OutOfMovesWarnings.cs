using System.Globalization;
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The page that says what giving up costs. It names two things at most.</summary>
public sealed class OutOfMovesWarnings : QzvComponent
{
    private const int MaxEventCount = 2;

    private const float LossRowHeightOverMessage = 52;

    [Authored]
    internal LocalizedTextPro _lossMessageText = null!;

    /// <summary>Holds the pictures of what is lost, over the message if there is one.</summary>
    [Authored]
    internal UiRect _lossRow = null!;

    [Authored]
    internal List<OomWarningIconTemplatePair> _oomWarningIconTemplatePairs = [];

    [Authored]
    internal Transform _activeIconsHolder = null!;

    [Authored]
    internal Transform _inactiveItemsHolder = null!;

    private readonly List<Transform> _activeOomGameEventIcons = [];
    private List<OutOfMovesContentTypes> _allActiveEvents = [];
    private OutOfMovesContentData _contentData;
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IButlerGiftManager _butlerGiftManager = null!;
    private IAssetsManager _assetsManager = null!;

    public void Init(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
    }

    /// <summary>Shows the events and gifts at stake.</summary>
    public void ShowSecondModal(OutOfMovesContentData contentData)
    {
        List<OutOfMovesContentTypes> losses = [];
        if (contentData.SweepstakesEventLoss)
            losses.Add(OutOfMovesContentTypes.SweepstakesEvent);

        if (contentData.RoyaleEventStreakLoss)
            losses.Add(OutOfMovesContentTypes.RoyaleEvent);

        if (contentData.GameEventLoss)
            losses.Add(OutOfMovesContentTypes.CollectionEvent);

        if (losses.Count < MaxEventCount && contentData.IsButlerStreakBroken)
            losses.Add(OutOfMovesContentTypes.DeduriPerks);

        Show(contentData, losses);
    }

    /// <summary>Shows the competition's streak and the rush at stake.</summary>
    public void ShowThirdModal(OutOfMovesContentData contentData)
    {
        List<OutOfMovesContentTypes> losses = [];
        if (contentData.CompetitionEventStreakLoss)
            losses.Add(OutOfMovesContentTypes.CompetitionEvent);

        if (contentData.DiscoRushEventLoss)
            losses.Add(OutOfMovesContentTypes.DiscoRush);

        Show(contentData, losses);
    }

    /// <summary>Describes the page's warnings for analytics.</summary>
    public string ConvertToAnalyticsString()
    {
        List<string> items = [];
        foreach (OutOfMovesContentTypes type in _allActiveEvents)
        {
            if (type is not (OutOfMovesContentTypes.CollectionEvent or OutOfMovesContentTypes.CompetitionEvent))
                items.Add(type.ToString());
            else if (GetCurrentGameEvent(IsCompetitionOrCollection) is { } gameEvent)
                items.Add(gameEvent.Uid);
        }

        return $"[{string.Join(',', items)}]";
    }

    private static bool IsCompetitionOrCollection(GameEventBase gameEvent) =>
        gameEvent.GameplayType is GameEventGameplayType.Competition or GameEventGameplayType.Collection;

    private void Show(OutOfMovesContentData contentData, List<OutOfMovesContentTypes> losses)
    {
        _contentData = contentData;
        ResetWarningIcons();
        _allActiveEvents = losses[..Math.Min(losses.Count, MaxEventCount)];
        foreach (OutOfMovesContentTypes type in _allActiveEvents)
            UpdateWarningIcons(type);

        SceneObject.SetActive(true);
        string textId = WarningTextId();
        _lossRow.AnchoredPosition = new Vector2(0, textId.Length > 0 ? LossRowHeightOverMessage : 0);
        if (textId.Length > 0)
            _lossMessageText.SetTextId(textId);
        else
            _lossMessageText.ClearText();
    }

    private void ResetWarningIcons()
    {
        foreach (Transform icon in _activeOomGameEventIcons)
            icon.SetParent(_inactiveItemsHolder, keepWorldPlace: false);

        _activeOomGameEventIcons.Clear();
    }

    private string WarningTextId() => _allActiveEvents switch
    {
        [_, OutOfMovesContentTypes.DeduriPerks] => "",
        [var first, var second] => $"PNP_OOM_{first}_{second}_MERGED_TEXT".ToUpperInvariant(),
        [OutOfMovesContentTypes.DeduriPerks] => "DEDURIS_PERKS_OOM_WARNING_TEXT",
        [OutOfMovesContentTypes.RoyaleEvent] => "PNP_OOM_BALLOON_ROYALE_WARNING_TEXT",
        [OutOfMovesContentTypes.CollectionEvent or OutOfMovesContentTypes.RaceEvent] => "OOM_LOSE_ALL_EVENT_REWARDS",
        [OutOfMovesContentTypes.CompetitionEvent] => "PNP_COMPETITION_EVENT_OOM_WARNING_TEXT",
        [OutOfMovesContentTypes.DiscoRush] => "PNP_DISCO_RUSH_OOM_WARNING_TEXT",
        [OutOfMovesContentTypes.TeamCoopEvent] => "PNP_TEAMCOOP_OOM_WARNING_TEXT",
        [OutOfMovesContentTypes.SweepstakesEvent] => "SWEEPSTAKES_OOM_WARNING_TEXT",
        _ => "",
    };

    /// <summary>Returns the number shown on a warning's icon.</summary>
    private string SubText(OutOfMovesContentTypes type) => type switch
    {
        OutOfMovesContentTypes.RoyaleEvent => _contentData.RoyaleProgress,
        OutOfMovesContentTypes.CollectionEvent => InDigits(_contentData.GameEventScoreLost),
        OutOfMovesContentTypes.DiscoRush => InDigits(_contentData.DiscoRushLostScore),
        OutOfMovesContentTypes.TeamCoopEvent => InDigits(_contentData.TeamEventLostScore),
        _ => "",
    };

    private static string InDigits(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Places the icon of a loss. An event that doesn't run any more is only named.</summary>
    private void UpdateWarningIcons(OutOfMovesContentTypes type)
    {
        OomWarningIconTemplatePair pair = _oomWarningIconTemplatePairs.Find(found => found.OutOfMovesContentType == type);
        if (pair.Icon is not { } icon || pair.IconTransform is not { } place || !TryFillIcon(icon, type))
            return;

        place.SetParent(_activeIconsHolder, keepWorldPlace: false);
        _activeOomGameEventIcons.Add(place);
    }

    private bool TryFillIcon(OOMGameEventIcon icon, OutOfMovesContentTypes type)
    {
        switch (type)
        {
            case OutOfMovesContentTypes.DeduriPerks:
                Task<Sprite?> gifts = _assetsManager.LoadSpriteAsync(_butlerGiftManager.GetLossPictureName());
                ShowWhenLoadedAsync(icon, gifts, SubText(type)).Forget();
                return true;

            case OutOfMovesContentTypes.CollectionEvent:
                GameEventBase? collection = GetCurrentGameEvent(static found =>
                    found.GameplayType is GameEventGameplayType.Collection or GameEventGameplayType.Sweepstakes);
                return TryShowScoreIcon(icon, collection, _contentData.GameEventScoreLost);

            case OutOfMovesContentTypes.SweepstakesEvent:
                GameEventBase? sweepstakes =
                    GetCurrentGameEvent(static found => found.GameplayType == GameEventGameplayType.Sweepstakes);
                return TryShowScoreIcon(icon, sweepstakes, _contentData.SweepstakesEventScoreLost);

            case OutOfMovesContentTypes.CompetitionEvent:
                GameEventBase? competition =
                    GetCurrentGameEvent(static found => found.GameplayType == GameEventGameplayType.Competition);
                if (competition is not { Status: GameEventStatus.Active } || !competition.IsMultiplierScoreStreakActive())
                    return false;

                icon.SetupIcon(competition.Uid, refreshForEvent: true);
                return true;

            default:
                icon.SetupIcon(SubText(type), refreshForEvent: false);
                return true;
        }
    }

    private bool TryShowScoreIcon(OOMGameEventIcon icon, GameEventBase? gameEvent, int score)
    {
        if (gameEvent is not { Status: GameEventStatus.Active })
            return false;

        Task<Sprite?> sprite =
            _gameEventResourceManager.GetSpriteAsync(gameEvent.Uid, gameEvent.GetScoreIconSpriteNameForCurrentMilestone());
        ShowWhenLoadedAsync(icon, sprite, InDigits(score)).Forget();
        return true;
    }

    private static async Task ShowWhenLoadedAsync(OOMGameEventIcon icon, Task<Sprite?> sprite, string text)
    {
        Sprite? loaded = await sprite;
        if (icon.IsAlive())
            icon.SetupIcon(loaded, text);
    }

    /// <summary>The running event that a warning is about, else one that has only just ended.</summary>
    private GameEventBase? GetCurrentGameEvent(Predicate<GameEventBase> filter)
    {
        ScreenType screen = _screensBuilder.CurrentScreenType;
        bool IsMeant(GameEventBase found) => filter(found) && found.CanShowInScreen(screen);

        return _gameEventManager.GetHighestPriorityEvent(found => found.Status == GameEventStatus.Active && IsMeant(found))
            ?? _gameEventManager.GetHighestPriorityEvent(found =>
                found.Status == GameEventStatus.None || (found.Status == GameEventStatus.Missing && IsMeant(found)));
    }
}
