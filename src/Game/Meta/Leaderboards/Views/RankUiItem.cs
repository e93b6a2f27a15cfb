/*
 * Shows one player's score, either as a card in the list or as a place on the weekly podium.
 * BuildRow and BuildOnPodium lay out the parts and set the fields, and one of them must have run
 * before Init fills them. Items are reused for other players, so Init sets or hides each part
 * again instead of trusting what was there. A reward is shown only on the weekly board, and a tap
 * on it is passed on through RewardButtonClicked. Between calls of Init, the place can be changed
 * alone for the climbing animation.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Lists.Templated;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Buttons;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>A player's row of a leaderboard, or a player on the weekly podium.</summary>
public sealed class RankUiItem : LoopScrollListItem, IScrollable
{
    /// <summary>This place and all below it read "99+".</summary>
    public const int PositionLimit = 99;

    private const string YourNameLocKey = "YOU_STANDART";
    private const string ScoreThisWeekLoc = "SCORE_THIS_WEEK_LOC";
    private const string StatusTextEmptyLocKey = "SOCIAL_RANK_ITEM_STATIC_STATUS_LABEL";
    private const string LevelNumber = "LEVEL_NUMBER";
    private const float LevelUpSeconds = 0.7f;

    /// <summary>
    /// Indexed by place, starting at 1, with the last entry for all places after the third;
    /// s_boxNames below follows the same order.
    /// </summary>
    private static readonly string[] s_ribbonNames =
        ["generic_ribbon_yellow", "generic_ribbon_purple", "generic_ribbon_yellow", "generic_ribbon_blue"];

    private static readonly string[] s_boxNames =
        ["generic_box_red", "generic_box_blue", "generic_box_bronze", "generic_box_grey"];

    /// <summary>
    /// Needs no entry for lower places, because it is used only after IsOnPodium has confirmed a
    /// place from 1 to 3.
    /// </summary>
    private static readonly string[] s_weeklyChestNames = ["chest_gold", "chest_silver", "chest_bronze"];

    /// <summary>
    /// Stays null on the podium, whose layout has no status line.
    /// </summary>
    [Authored]
    private UiText? _statusText;

    [Authored]
    private RankBadgePosition _badgePosition = null!;

    [Authored]
    private UiText _trophiesText = null!;

    [Authored]
    private SceneObject _localBGHolder = null!;

    [Authored]
    private UiImage _trophyIcon = null!;

    [Authored]
    private UiButton _rewardButton = null!;

    [Authored]
    private UiImage _rewardBoxImage = null!;

    [Authored]
    private UiImage _rewardRibbonImage = null!;

    [Authored]
    private RankColorPalette _colorPalette = null!;

    /// <summary>For rows that show through the pinned ones.</summary>
    [Authored]
    internal SetTouchableAnchors? _setTouchableAnchors;

    [Authored]
    private AsyncAvatar _asyncAvatar = null!;

    [Authored]
    private UiText _nameText = null!;

    [Authored]
    private ParticleEffect _rankProgressFx = null!;

    /// <summary>
    /// Keeps the true number behind the badge, which may read "99+", so that a change of place can
    /// be added to it.
    /// </summary>
    private int _currentPosition;

    /// <summary>Raised with the player's id and the part that the reward's bubble points at.</summary>
    public event Action<string, Transform>? RewardButtonClicked;

    /// <summary>
    /// On the weekly board place 2 gives "chest_silver", while place 5 is off the podium and past
    /// the end of the box names, so it gives "generic_box_grey".
    /// </summary>
    public static string PositionToBoxSpriteName(int position, string category) =>
        IsOnPodium(position, category) ? Pick(s_weeklyChestNames, position) : Pick(s_boxNames, position);

    /// <summary>Returns an empty name for the chests of the podium.</summary>
    public static string PositionToRibbonSpriteName(int position, string category) =>
        IsOnPodium(position, category) ? "" : Pick(s_ribbonNames, position);

    /// <summary>
    /// Chests stay white to keep their own colours; boxes and ribbons share the tint of the
    /// palette.
    /// </summary>
    public Tint PositionToBoxAndRibbonTintColor(int position, string category) =>
        IsOnPodium(position, category) ? Tint.White : _colorPalette.GetOutOfThreeTintColor();

    public void Init(
        Score score,
        ILocalizationManager localization,
        ILevelsOrderingManager levelsOrdering,
        string category,
        WeeklyLeaderboardRewardsManager weeklyRewards,
        LoopScrollSnappedItemVisibilitySwitcher? pinnedRows = null)
    {
        bool isWeekly = category == LeaderboardFilterTypes.PlayersWeekly;
        // The player's own row carries the localized word for "you" instead of the name, and a
        // missing name becomes empty text.
        _nameText.Text = score.IsOwnPlayer ? localization.getLocalizedText(YourNameLocKey) : score.Name ?? "";
        _asyncAvatar.Setup(RankRowLook.AvatarOf(score.Avatar, score.Country));
        _trophyIcon.Sprite = LookPictures.Find(isWeekly ? "weekly-trophy" : "trophy");
        _localBGHolder.SetActive(score.IsOwnPlayer);
        // On the podium _statusText is null, and the right side is then not evaluated at all.
        _statusText?.Text = isWeekly ? localization.getLocalizedText(ScoreThisWeekLoc) : DescribeLevel();
        _currentPosition = score.Position;
        // The second argument turns the cap on from place 99, so 98 is the last place shown as a
        // number here.
        _badgePosition.SetPosition(score.Position, score.Position >= PositionLimit, PositionLimit);
        // A negative count is shown as 0.
        _trophiesText.Text = $"{Math.Max(0, score.Trophies)}";

        // Depends on the place alone, while the presenter looks the reward up by player when the
        // button is tapped.
        bool hasReward = isWeekly && weeklyRewards.GetRewardFor(score.Position) is not null;
        _rewardButton.SceneObject.SetActive(hasReward);
        if (hasReward)
            ShowReward(score, category);

        // Anchors are needed only while a pinned row exists, and only rows that carry the
        // component take them.
        if (pinnedRows?.TopSnappedItemInstance is not null)
            _setTouchableAnchors.OrNull()?.SetAnchors(pinnedRows.GetTopAnchor(), pinnedRows.GetBottomAnchor());

        // Without a last level the general label is shown. A level known to the ordering gives its
        // name, and for an unknown one the trophy count stands in as the number.
        string DescribeLevel() => string.IsNullOrEmpty(score.LastLevel)
            ? localization.getLocalizedText(StatusTextEmptyLocKey)
            : localization.getLocalizedTextWithArgs(
                LevelNumber,
                levelsOrdering.HasLevel(score.LastLevel) ? levelsOrdering.GetLevelName(score.LastLevel) : score.Trophies);
    }

    /// <summary>Improves the shown place at once.</summary>
    public void DecrementPositionInstant(int delta) => IncrementPositionInstant(-delta);

    /// <summary>
    /// Adds to the stored place, so repeated calls build up. The cap is off here: a row at 120 that
    /// read "99+" shows 90 after a change of -30.
    /// </summary>
    public void IncrementPositionInstant(int delta) =>
        _badgePosition.SetPosition(_currentPosition += delta, capPosition: false, PositionLimit);

    public void SetPlayRankProgressFx(bool isActive)
    {
        // The effect's object is switched on before Play, because OnDisabled or an earlier call
        // may have left it inactive.
        _rankProgressFx.SceneObject.SetActive(isActive);
        if (isActive)
            _rankProgressFx.Play();
    }

    /// <summary>Celebrates the player's arrival on the podium.</summary>
    public void PlayLevelUpAnimation()
    {
        // Finishes a punch still running, so that the next one starts from the resting scale and
        // not from a swollen one.
        Transform.StopTweens(finish: true);
        Transform.PunchScale(new Vector3(0.25f), LevelUpSeconds, vibrato: 4);
        SetPlayRankProgressFx(true);
    }

    /// <summary>
    /// Left empty because an id carries no score; the content comes through Init.
    /// </summary>
    public void InitItem(int itemId)
    {
    }

    public void UninitItem() => _asyncAvatar.ManualStop();

    /// <summary>
    /// The root has no size of its own, and at is the top of the step, so the avatar stands above
    /// that point and the name and score hang below it.
    /// </summary>
    internal static RankUiItem BuildOnPodium(UiBuilder ui, SceneObject podium, string name, Vector2 at)
    {
        SceneObject root = ui.Object(podium, name, Vector2.Zero, at);
        return root.Add<RankUiItem>(item =>
        {
            item._localBGHolder = ui.Piece(root, "Own", "row-own", new(252, 122), new(0, -72)).SceneObject;
            item._asyncAvatar = ui.PlayerAvatar(root, "Avatar", 136, new(-44, 70), hasFlag: true);
            item._badgePosition = RankBadgePosition.Build(ui, root, new(-104, 130), 64);
            item.AddReward(ui, root, 104, new(80, 50));
            item._nameText = ui.PlayerText(root, "Name", TextStyle.Heading with { Size = 34 }, 228, new(0, -42));
            item._nameText.Alignment = TextAlignment.MiddleCenter;
            item._trophyIcon = ui.Icon(root, "Trophy", "weekly-trophy", 52, new(-40, -94));
            item._trophiesText = ui.Value(
                root, "Score", "", TextStyle.Amount with { Size = 44 }, new(110, 56), new(48, -94), TextAlignment.MiddleLeft);
            item._rankProgressFx = ui.Burst(root, "Progress", speed: 600);
        });
    }

    /// <summary>
    /// Fills the same fields as the podium layout and adds the status line. The "trophy" icon is
    /// only a start, as Init picks the icon for the category.
    /// </summary>
    internal void BuildRow(UiBuilder ui, SceneObject card)
    {
        _localBGHolder = ui.OwnRowCover(card);
        _badgePosition = RankBadgePosition.Build(ui, card, RankRowLook.PlaceAt);
        _asyncAvatar = ui.PlayerAvatar(card, "Avatar", RankRowLook.PictureSize, RankRowLook.PictureAt, hasFlag: true);
        _nameText = ui.PlayerText(card, "Name", TextStyle.Heading with { Size = 36 }, 320, new(-32, 24));
        _statusText = ui.Value(card, "Status", "", TextStyle.Small, new(320, 40), new(-32, -20), TextAlignment.MiddleLeft);
        AddReward(ui, card, 96, new(180, 6));
        (_trophyIcon, _trophiesText) = ui.RowScore(card, "trophy");
        _rankProgressFx = ui.Burst(card, "Progress", speed: 800);
    }

    /// <summary>
    /// Switches the burst off with the row, or a reused row would come back with the effect of the
    /// player before.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        _rankProgressFx.SetActiveSafe(false);
    }

    /// <summary>
    /// The lower bound matters: place 0 is also at most 3, and Pick would then find no name and
    /// hand out the bronze chest. Boards other than the weekly one have 0 podium places, so the
    /// answer there is false.
    /// </summary>
    private static bool IsOnPodium(int position, string category) =>
        position >= 1 && position <= LeaderboardViewPresenter.GetPlayerIndexOffsetForLeaderboard(category);

    /// <summary>Returns the name for a place; the last one serves all other places.</summary>
    private static string Pick(string[] names, int position) => names.ElementAtOrDefault(position - 1) ?? names[^1];

    /// <summary>
    /// A missing picture is logged and returned as null, so one bad name does not stop the rest of
    /// the row from being filled.
    /// </summary>
    private static Sprite? FindSprite(string kind, string name)
    {
        Sprite? sprite = LookPictures.Find(name);
        if (sprite is null)
            QzvDebug.LogError(LogCat.Resources, $"Couldn't load {kind} sprite '{name}'");

        return sprite;
    }

    private void AddReward(UiBuilder ui, SceneObject parent, float size, Vector2 at)
    {
        _rewardBoxImage = ui.Icon(parent, "Reward", s_boxNames[^1], size, at);
        _rewardRibbonImage = ui.Icon(_rewardBoxImage.SceneObject, "Ribbon", s_ribbonNames[^1], size);
        // The button sits on the box, and the ribbon is a child of the box, so hiding the button's
        // object in Init hides all three.
        _rewardButton = _rewardBoxImage.SceneObject.Tappable();
        _colorPalette = SceneObject.Add<RankColorPalette>();
    }

    private void ShowReward(Score score, string category)
    {
        string ribbon = PositionToRibbonSpriteName(score.Position, category);
        // Replaces the handler at each filling, because the lambda holds this score's id and a
        // reused row would otherwise report the earlier player.
        _rewardButton.ReplaceOnClick(() => RewardButtonClicked?.Invoke(score.Uid, _rewardButton.Transform));
        _rewardBoxImage.Sprite = FindSprite("box", PositionToBoxSpriteName(score.Position, category));
        // An empty name means a podium chest, which has no ribbon. The flag is set both ways, so a
        // ribbon hidden earlier returns when the item gets a box.
        _rewardRibbonImage.Enabled = ribbon.Length > 0;
        if (_rewardRibbonImage.Enabled)
            _rewardRibbonImage.Sprite = FindSprite("ribbon", ribbon);

        _rewardBoxImage.Color = _rewardRibbonImage.Color = PositionToBoxAndRibbonTintColor(score.Position, category);
    }
}
