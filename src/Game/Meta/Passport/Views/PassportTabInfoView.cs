/*
 * Fills the passport's first page from the managers it resolves through the context. Init must run
 * once before the page is shown, since it stores that context and wires the buttons. The base
 * class's Show then calls OnShow, which reads the player, team, dates and statistics again and
 * writes them into the widgets. Nothing here listens for changes, so a value that changes while
 * the page is open appears at the next Show. Clicks on the badges and name buttons leave as
 * events, while a click on the user id is handled here.
 */
using System.Globalization;
using Engine.Devices;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Logos;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Passport.Views;

/// <summary>The first page: who the player is, and six statistics.</summary>
public sealed class PassportTabInfoView : PassportTabView
{
    private const string DateFormat = "PASSPORT_INFO_DATE_FORMAT";

    [Authored]
    internal UiButton _uidButton = null!;

    [Authored]
    internal UiButton _badgesButton = null!;

    [Authored]
    internal NotifierWidget _badgesNotifier = null!;

    [Authored]
    internal LocalizedTextPro _levelText = null!;

    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal UiText _date = null!;

    [Authored]
    internal UiText _uid = null!;

    [Authored]
    internal YearBadgesView _yearBadgesView = null!;

    [Authored]
    internal SceneObject _teamInfoContainer = null!;

    [Authored]
    internal UiText _teamName = null!;

    [Authored]
    internal TeamLogoView _teamLogoView = null!;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    [Authored]
    internal UiButton[] _changeNameButtons = [];

    [Authored]
    internal UiText _firstTryWinsValueText = null!;

    [Authored]
    internal UiText _helpsMadeValueText = null!;

    [Authored]
    internal UiText _helpsReceivedValueText = null!;

    [Authored]
    internal UiText _scenesCompletedValueText = null!;

    [Authored]
    internal UiText _setsCompletedValueText = null!;

    [Authored]
    internal UiText _leaguesWonValueText = null!;

    /// <summary>
    /// Null until Init. Managers are resolved from it at each use instead of being kept in fields.
    /// </summary>
    private IContext _context = null!;

    public event Action? BadgesClicked;

    public event Action? ChangeNameClicked;

    public override void Init(IContext context)
    {
        _context = context;
        _badgesNotifier.Init(context.Resolve<GameNotificationManager>().GetBadgeQuestNotifier());
        // The lambda reads the event at click time, so listeners that subscribe after Init are
        // still reached.
        _badgesButton.ReplaceOnClick(() => BadgesClicked?.Invoke());
        _uidButton.ReplaceOnClick(OnUserIdClicked);
        foreach (UiButton button in _changeNameButtons)
            button.ReplaceOnClick(() => ChangeNameClicked?.Invoke());
    }

    protected override void OnShow()
    {
        SetupPlayerInfo();
        SetupStats();
        CanBeFlipped = true;
    }

    protected override void OnHide() => CanBeFlipped = true;

    private void SetupPlayerInfo()
    {
        ILocation map = _context.Resolve<ILocationManager>().MainProgressionLocation;
        // A completed location has no level left to play, so the highest passed one is shown
        // instead of the last unlocked one.
        string levelUid = map.IsCompleted ? map.GetHighestPassedLevelUid() : map.GetLastUnlockedLevel();
        _levelText.FormatSetArgs(_context.Resolve<ILevelsOrderingManager>().GetLevelName(levelUid));

        Profile profile = _context.Resolve<IAccountManager>().Profile;
        _asyncAvatar.Setup(new AvatarInfo(profile.Avatar, profile.Country));
        // Escaped so that markup characters in a player's name show as plain text; a missing name
        // becomes an empty one.
        _nameText.Text = RichText.Escape(profile.Name ?? "");
        _uid.Text = profile.Uid;

        var team = _context.Resolve<ISocialManager>().CurrentTeam;
        // Hiding the container also hides the name and logo of an earlier team, which are not
        // cleared.
        _teamInfoContainer.SetActive(team is not null);
        if (team is not null)
        {
            _teamName.Text = RichText.Escape(team.Name ?? "");
            _teamLogoView.Setup(team.Icon);
        }

        var time = _context.Resolve<TimeManager>();

        // The clock may have been ahead at the installation.
        double secondsFromNow = Math.Min(0, time.InstallDate - time.CurrentTimeStamp());
        // The offset is zero or negative: an install 86400 seconds ago gives -86400 and
        // yesterday's local date, while an install stamp 500 seconds ahead is cut to 0 and gives
        // today.
        DateTime installed = time.GetCurrentLocalDateTime().AddSeconds(secondsFromNow);
        string pattern = _context.Resolve<ILocalizationManager>().getLocalizedText(DateFormat);
        // The translation picks the pattern, but the invariant culture fills it, so the device's
        // culture does not affect the result.
        _date.Text = installed.ToString(pattern, CultureInfo.InvariantCulture);
        // The install day counts as day 1, and a negative count is raised to 0 first. With 364
        // days since the install the view gets 365 and lights its first star.
        _yearBadgesView.Refresh(Math.Max(0, time.DaysSinceInstall) + 1);
    }

    private void SetupStats()
    {
        PBStats stats = _context.Resolve<IPlayerManager>().Player!.PlayerDO.Stats!;
        _firstTryWinsValueText.Text = Format(stats.FirstTryWinsCount);
        _helpsMadeValueText.Text = Format(stats.TotalHelpsMadeCount);
        _helpsReceivedValueText.Text = Format(stats.TotalHelpsReceivedCount);
        _scenesCompletedValueText.Text = Format(_context.Resolve<IEpisodeTaskManager>().GetCompletedScenesCount());
        _setsCompletedValueText.Text = Format(_context.Resolve<ICollectionManager>().GetCompletedSetsCount());
        _leaguesWonValueText.Text = Format(stats.LeaguesWon);
    }

    private void OnUserIdClicked()
    {
        // Copies the label's text, which SetupPlayerInfo set to the unescaped id.
        Clipboard.Text = _uid.Text;
        _context.Resolve<IOverlayDialogManager>()
            .ShowPlainFloatingText(_uidButton.Transform, LocalizationManagerHelper.UserIdCopiedToClipboardKey);
    }
}
