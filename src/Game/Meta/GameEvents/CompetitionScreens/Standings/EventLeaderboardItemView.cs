/*
 * Shows one player's place, avatar, name, score and prize, and can turn the row of a run into one
 * that is ready to submit. Build creates the parts, Setup fills them for an item,
 * ChangeToReadyToSubmitState then recolours the filled row, and OnRelease lets go of the item and
 * the callback. Score and Rank write straight to the visible parts, which is how the counting
 * tweens of the base class animate them. ApplyColors and ApplyStripeColors both set the card's
 * background, so their order matters.
 */
using System.Numerics;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Collection;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>A player's row of an event leaderboard. The own run is striped, and turns green above the best one.</summary>
public sealed class EventLeaderboardItemView : ClimbingRowView
{
    private const string ReadyToSubmitLoc = "READY_TO_SUBMIT_LOC";
    private const float NameX = -40;

    /// <summary>How far the name moves up for a second line.</summary>
    private const float YShift = 20;

    private static readonly string[] s_ribbonNames = ["ribbon_1st", "ribbon_2nd", "ribbon_3rd", "ribbon_normal"];

    [Authored]
    private UiImage _backgroundImage = null!;

    [Authored]
    private SceneObject _localBackground = null!;

    [Authored]
    private UiImage _stripesImage = null!;

    [Authored]
    private UiImage _edgeImage = null!;

    [Authored]
    private AsyncAvatar _asyncAvatar = null!;

    [Authored]
    private RankBadgePosition _badgePosition = null!;

    [Authored]
    private UiText _nameText = null!;

    [Authored]
    private LocalizedTextPro _additionalText = null!;

    [Authored]
    private UiImage _scoreIcon = null!;

    [Authored]
    private UiText _scoreText = null!;

    [Authored]
    private UiButton _rewardInfoButton = null!;

    [Authored]
    private UiImage _boxImage = null!;

    [Authored]
    private UiImage _ribbonImage = null!;

    [Authored]
    private SceneObject _friendMark = null!;

    [Authored]
    private SceneObject _upArrow = null!;

    [Authored]
    private SceneObject _downArrow = null!;

    private Action<Dictionary<string, int>, Transform>? _rewardButtonCallback;
    private PlayerEventLeaderboardItem? _item;

    public override int Score
    {
        get;
        // The number is stored apart from the text, so a count starts from the true score even
        // while the text shows an override.
        set => _scoreText.Text = $"{field = value}";
    }

    /// <summary>-1 shows no rank.</summary>
    public override int Rank
    {
        // The badge holds the rank; the row has no second copy that could differ from it.
        get => _badgePosition.CurrentPosition;
        set
        {
            if (value == RankBadgePosition.Unranked)
                _badgePosition.HideAll();
            else
                _badgePosition.SetPosition(value, capPosition: false, limit: 0);
        }
    }

    /// <summary>
    /// Places start at 1 and the array at 0: place 3 reads index 2, "ribbon_3rd", and place 4 reads
    /// index 3, "ribbon_normal". Place 5 and above, or 0 and below, fall outside the array and get
    /// the last name too.
    /// </summary>
    public static string PlaceToRibbonSpriteName(int place) => s_ribbonNames.ElementAtOrDefault(place - 1) ?? s_ribbonNames[^1];

    public void SetRewardButtonCallback(Action<Dictionary<string, int>, Transform>? callback) => _rewardButtonCallback = callback;

    public void Setup(PlayerEventLeaderboardItem item, League league, EventLeaderboardCommonViewData commonData)
    {
        _item = item;
        bool isRun = item.Type == PlayerItemType.OwnUnsubmitted;
        bool isSubmitted = item.Type == PlayerItemType.OwnSubmitted;
        // Has to come before the avatar and the name are read below, so that the own rows can show
        // the current profile.
        if (isRun || isSubmitted)
            item.UpdateProfile(commonData.Profile);

        _asyncAvatar.Setup(RankRowLook.AvatarOf(item.AvatarUrl, item.Country));
        _badgePosition.Init(commonData.PrizeCount);
        (Rank, Score) = (item.Place, item.Score);
        commonData.ShowSprite(GameEventResKeys.ScoreIconOutline, "ScoreIconOutline", _scoreIcon);
        _nameText.Text = item.Name;
        SetPlayRankProgressFx(false);
        // A run keeps its note after the event has ended, but a submitted score loses it. Other
        // players' rows have none.
        ShowAdditionalText(isRun || (isSubmitted && !commonData.IsEventEnded) ? item.Type.GetAdditionalText() : "");
        ApplyColors(
            isRun ? EventLeaderboardItemSettings.OwnUnsubmittedColors
            : isSubmitted ? EventLeaderboardItemSettings.OwnSubmittedColors
            : EventLeaderboardItemSettings.GetColors(league, enableLeagueColoring: true, isOwn: false));
        _localBackground.SetActive(isSubmitted);
        _stripesImage.Enabled = isRun;
        // Has to follow ApplyColors, which also sets the background; for a run, the ground colour
        // of the stripes must win.
        if (isRun)
            ApplyStripeColors(isReadyToSubmit: false);

        _upArrow.SetActive(item.ChangeAttribute == PlayerItemChangeAttribute.Up);
        _downArrow.SetActive(item.ChangeAttribute == PlayerItemChangeAttribute.Down);
        _friendMark.SetActive(item.Type == PlayerItemType.Friend);
        RefreshRewardView(item, league, commonData);
    }

    /// <summary>
    /// Expects a row that Setup has filled for the player's run: the stripes are only recoloured
    /// here, not switched on. Place, arrows and the stored score stay as they are.
    /// </summary>
    public void ChangeToReadyToSubmitState(EventLeaderboardCommonViewData commonData)
    {
        ShowAdditionalText(ReadyToSubmitLoc);
        ApplyColors(EventLeaderboardItemSettings.ReadyToSubmitColors);
        ApplyStripeColors(isReadyToSubmit: true);
        _boxImage.Alpha = _ribbonImage.Alpha = commonData.SubmittableRewardAlpha;
        // Replaces the text alone, and the next assignment to Score overwrites it. A null or empty
        // override leaves the score as shown.
        if (_item?.ScoreOverride is { Length: > 0 } text)
            _scoreText.Text = text;
    }

    /// <summary>
    /// The callback goes too, so a row that is used again needs a new SetRewardButtonCallback.
    /// Until then, a tap on the reward does nothing.
    /// </summary>
    public override void OnRelease()
    {
        _asyncAvatar.ManualStop();
        (_item, _rewardButtonCallback) = (null, null);
        base.OnRelease();
    }

    internal void Build(UiBuilder ui, SceneObject card)
    {
        // The card has to carry an image already. It becomes the background, and the edge takes
        // over its border scale so that the two frames match.
        _backgroundImage = card.Get<UiImage>()!;
        _localBackground = ui.OwnRowCover(card);
        _stripesImage = ui.Image(card, "Stripes", LookPictures.Find("run-stripes"), new(848, 96), new(0, 4));
        _edgeImage = ui.Piece(card, "Edge", "row-edge", scale: _backgroundImage.BorderScale);
        _edgeImage.Rect.Fill();
        // The edge covers the whole card, so it must not take pointer events away from what lies
        // beneath it.
        _edgeImage.CatchesPointer = false;
        _badgePosition = RankBadgePosition.Build(ui, card, RankRowLook.PlaceAt);
        _asyncAvatar = ui.PlayerAvatar(card, "Avatar", 92, RankRowLook.PictureAt, hasFlag: true);
        _friendMark = ui.Icon(card, "Teammate", "team", 44, RankRowLook.PictureAt + new Vector2(-42, 34)).SceneObject;
        _nameText = ui.PlayerText(card, "Name", TextStyle.Heading with { Size = 36 }, 300, new(NameX, 4));
        _additionalText =
            ui.Label(card, "Note", "", TextStyle.Small, new(300, 40), new(NameX, -18), TextAlignment.MiddleLeft).Localized();
        SceneObject reward = ui.Object(card, "Reward", new(88), new(160, 6));
        (_boxImage, _ribbonImage) = (ui.EventIcon(reward, "Box", 88), ui.EventIcon(reward, "Ribbon", 88));
        _rewardInfoButton = reward.Tappable();
        _scoreIcon = ui.EventIcon(card, "ScoreIcon", 60, new(246, 4));
        _scoreText =
            ui.Value(card, "Score", "", TextStyle.Amount with { Size = 46 }, new(92, 64), new(328, 4), TextAlignment.MiddleLeft);
        _upArrow = ui.Icon(card, "Up", "zone-up", 40, new(398, 4)).SceneObject;
        _downArrow = ui.Icon(card, "Down", "zone-down", 40, new(398, 4)).SceneObject;
        _rankProgressFx = ui.Burst(card, "Progress", speed: 800);
    }

    /// <summary>
    /// An empty id hides the note and leaves its old text unchanged.
    /// </summary>
    private void ShowAdditionalText(string textId)
    {
        bool isShown = textId.Length > 0;
        _additionalText.SceneObject.SetActive(isShown);
        // With a note, the name moves from y 4 to y 24, above the note at -18. Without one it
        // returns to 4, which also resets a row that had a note before.
        _nameText.Rect.AnchoredPosition = new Vector2(NameX, isShown ? 4 + YShift : 4);
        if (isShown)
            _additionalText.SetTextId(textId);
    }

    private void ApplyColors(EventLeaderboardColorStruct colors)
    {
        (_backgroundImage.Color, _edgeImage.Color) = (colors.BgColor, colors.EdgeColor);
        _badgePosition.SetPlaceTextColor(colors.PlaceColor);
        (_nameText.Ink, _nameText.Color) = colors.TextMaterialOverride is { } outlined
            ? (outlined with { OutlineColor = colors.OutlineColorForOverride }, colors.MainColorForOverride)
            : (EventLeaderboardItemSettings.GetStandardMaterial(), colors.NameColor);
        // Copies the look of the name, so it has to run after the name has been coloured.
        if (_additionalText.Text is { } note)
            (note.Ink, note.Color) = (_nameText.Ink, _nameText.Color);
    }

    private void ApplyStripeColors(bool isReadyToSubmit) =>
        (_stripesImage.Color, _backgroundImage.Color) = EventLeaderboardItemSettings.GetStripeColor(isReadyToSubmit);

    private void RefreshRewardView(PlayerEventLeaderboardItem item, League league, EventLeaderboardCommonViewData commonData)
    {
        // With 10 prizes, places 1 to 10 show a reward; 11, 0 and the unranked -1 don't.
        bool hasPrize = item.Place >= 1 && item.Place <= commonData.PrizeCount;
        _rewardInfoButton.SceneObject.SetActive(hasPrize);
        if (!hasPrize)
            return;

        (string box, string ribbon) = (league.ToBoxSpriteName(), PlaceToRibbonSpriteName(item.Place));
        commonData.ShowSprite(box, $"box sprite '{box}'", _boxImage);
        commonData.ShowSprite(ribbon, $"ribbon sprite '{ribbon}'", _ribbonImage);
        // Takes back the fading that ChangeToReadyToSubmitState may have left on a row that is
        // used again.
        _boxImage.Alpha = _ribbonImage.Alpha = 1;
        // Replaces the handler instead of adding one, so a row that is set up twice still answers
        // a tap once. The callback is looked up at the tap, so it may be set after Setup. An item
        // without rewards passes an empty dictionary.
        _rewardInfoButton.ReplaceOnClick(
            () => _rewardButtonCallback?.Invoke(item.RewardDictionary ?? [], _rewardInfoButton.Transform));
    }
}
