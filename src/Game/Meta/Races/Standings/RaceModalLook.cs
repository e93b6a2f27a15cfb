using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Races.Standings;

/// <summary>Builds the parts that the three race modals share. Places count from the middle of the panel.</summary>
internal static class RaceModalLook
{
    public const int Racers = 5;

    /// <summary>The panel of a modal without a picture.</summary>
    public static readonly Vector2 Size = new(984, 1416);

    /// <summary>The panel of a modal with a picture above its rows.</summary>
    public static readonly Vector2 TallSize = new(984, 1652);

    public static readonly Vector2 BannerSize = new(870, 220);

    /// <summary>The room of a row's bar.</summary>
    public static readonly Vector2 BarSize = new(420, 52);

    private const float RowPitch = 184;
    private const float ButtonWidth = 500;

    private static readonly Vector2 s_rowSize = new(870, 164);
    private static readonly Vector2 s_prizePlace = new(358, 4);

    /// <summary>
    /// Adds the header, the main text, the buttons and the loading state. Returns the parent of the loaded state.
    /// </summary>
    public static SceneObject RaceFrame(this UiBuilder ui, RaceCompetitionModalViewPresenter view, SceneObject panel)
    {
        SceneObject paper = ui.Object(panel, "Paper");
        ui.TouchArea(paper, SizeOf(panel));
        view._hideSpeechBubbleButton = paper.Add<UiButton>();
        view._raceEventNameText = LookModals.TitleOf(panel);
        view._clockCountdownText = ui.Countdown(panel, "Time", at: new(0, HeaderHeight(panel)));

        SceneObject loaded = view._loadedStateCanvas = ui.Object(panel, "Standings");
        view._infoButton = ui.IconButton(loaded, "Info", "info", 88, new(-376, HeaderHeight(panel)));
        view._mainText = ui.Label(loaded, "MainText", "", TextStyle.Lead, new(850, 84), new(0, RowHeight(panel, 0) + 127));
        view._continueButton = ui.RaceButton(panel, loaded, "Continue", "GENERIC_MODAL_CONTINUE");
        view._claimButton = ui.RaceButton(panel, loaded, "Claim", "START_LEVEL_CLAIM");
        view._loadingStateCanvas = ui.LoadingCover(panel);
        view._loadingStateCanvas.SetActive(false);
        return loaded;
    }

    /// <summary>The height of the line with the info button and the countdown.</summary>
    public static float HeaderHeight(SceneObject panel) => (SizeOf(panel).Y / 2) - 126;

    /// <summary>The place for a picture above the rows of a tall panel.</summary>
    public static SceneObject RaceBanner(this UiBuilder ui, SceneObject loaded)
    {
        var place = new Vector2(0, 532);
        SceneObject banner = ui.Object(loaded, "Banner", BannerSize, place);
        banner.Add<UiClip>(static clip => clip.Radius = 38);
        ui.Piece(loaded, "BannerBorder", "info-border", BannerSize + new Vector2(8), place, scale: 1).CatchesPointer = false;
        return banner;
    }

    /// <summary>Adds the rows with their bars, a prize for each of the pictures, and the button to race again.</summary>
    public static void GoalLeaderboard<TRow, TPrize>(
        this UiBuilder ui, GoalRaceModalViewPresenter view, SceneObject panel, params string[] prizes)
        where TRow : RaceCompetitionPlayerView, new()
        where TPrize : RaceCompetitionPrizeWidget, new()
    {
        SceneObject loaded = view._loadedStateCanvas;
        TRow[] rows = ui.RacerRows<TRow>(panel, loaded, nameAt: new(3, 36), nameWidth: 412);
        foreach (TRow row in rows)
        {
            // A victory run leaves the row, and ends at its edge.
            SceneObject lane = ui.Object(row.SceneObject, "Lane", s_rowSize - new Vector2(16, 0));
            lane.Add<UiClip>();
            row._rectProgressRendererHolder = ui.Object(lane, "Progress", BarSize, new(6, -28)).Transform;
        }

        view._startAgainButton = ui.RaceButton(panel, loaded, "StartAgain", "RACE_START_AGAIN");
        view._leaderboardView = loaded.Add<RaceCompetitionLeaderboardView>(board =>
        {
            board._playerViews = [.. rows];
            board._prizeWidgets = [.. prizes.Select((picture, place) => AddGoalPrize<TPrize>(ui, rows[place], picture))];
        });
    }

    /// <summary>Adds one row for each place, with its number, an avatar and a name.</summary>
    public static TRow[] RacerRows<TRow>(
        this UiBuilder ui, SceneObject panel, SceneObject loaded, Vector2 nameAt, float nameWidth)
        where TRow : RacerRowView, new() =>
    [
        .. Enumerable.Range(0, Racers).Select(place =>
        {
            SceneObject row = ui.Row(loaded, $"Place{place + 1}", s_rowSize, new(0, RowHeight(panel, place))).SceneObject;
            var view = row.Add<TRow>();
            view._ownPlayerAvatarBgCanvas = ui.Piece(row, "Own", "row-own", s_rowSize).SceneObject;
            ui.Value(row, "Rank", $"{place + 1}", RankStyle(place), new(80, 90), new(-386, 0));
            view._asyncAvatar = ui.PlayerAvatar(row, "Avatar", 114, new(-287, 2), hasFlag: true);
            view._friendPlayerAvatarBgCanvas = ui.Icon(row, "Teammate", "team", 48, new(-336, 48)).SceneObject;
            view._nameText = ui.Value(
                row, "Name", "", TextStyle.Heading with { Size = 36 }, new(nameWidth, 56), nameAt, TextAlignment.MiddleLeft);
            (view._nameText.IsRich, view._nameText.Overflow) = (false, TextOverflow.Ellipsis);
            return view;
        }),
    ];

    /// <summary>Adds a prize at the right end of a row.</summary>
    public static TPrize RacePrize<TPrize>(this UiBuilder ui, RacerRowView row, string picture)
        where TPrize : RacePrizeView, new()
    {
        SceneObject holder = ui.Object(row.SceneObject, "Prize", new(108), s_prizePlace);
        var prize = holder.Add<TPrize>();
        prize._showRewardButton = ui.IconButton(holder, "ShowReward", picture, 108);
        prize._overlayDialogConfig =
            new OverlayDialogConfig { TargetTransform = holder.Transform, Direction = BubbleDirection.Bottom };
        return prize;
    }

    private static RaceCompetitionPrizeWidget AddGoalPrize<TPrize>(UiBuilder ui, RacerRowView row, string picture)
        where TPrize : RaceCompetitionPrizeWidget, new()
    {
        TPrize prize = ui.RacePrize<TPrize>(row, picture);
        SceneObject holder = prize.SceneObject;
        prize._finishImageGo = ui.Icon(holder, "Finish", "race-flag", 64, new(-98, -20)).SceneObject;
        prize._raceOverStateCanvas = ui.Icon(holder, "Taken", "check", 60, new(36, -36)).SceneObject;

        SceneObject ready = prize._claimButtonCanvas = ui.Object(holder, "Ready");
        ui.Rays(ready, 240);
        prize._claimButton = ui.IconButton(ready, "TakePrize", picture, 132);
        ui.Sparkles(ready, 70);
        return prize;
    }

    private static LookButton RaceButton(this UiBuilder ui, SceneObject panel, SceneObject loaded, string name, string textId)
    {
        LookButton button = ui.MainButton(loaded, name, textId, ButtonWidth, new(0, 142 - (SizeOf(panel).Y / 2)));
        button.SceneObject.SetActive(false);
        return button;
    }

    private static TextStyle RankStyle(int place) => place < 3
        ? TextStyle.Gold with { Size = 56, Color = Tint.Parse("FFD76A"), Foot = Tint.Parse("F79A1E") }
        : TextStyle.Amount with { Color = LookColors.SecondLine };

    /// <summary>The rows stand on the main button, whatever the panel's height.</summary>
    private static float RowHeight(SceneObject panel, int place) => 1084 - (SizeOf(panel).Y / 2) - (place * RowPitch);

    private static Vector2 SizeOf(SceneObject panel) => ((UiRect)panel.Transform).SizeDelta;
}
