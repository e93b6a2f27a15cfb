/*
 * Turns the reminders of the daily and event sources into posts on the device and one list for the
 * game server. Init must run first, and ProvideNotificationManager before anything is posted or
 * removed, since the fields they fill start as null. Schedule runs a whole pass: it starts a new
 * server list, sends the reminders through ScheduleById, which either adds them to that list or
 * completes their texts and posts them, and then sends the list. That list is the state the steps
 * share, so it has to be replaced before the first reminder and sent after the last.
 */
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Lives;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Ui.Localization;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>Decides, each time the game is paused, which reminders the player gets and when.</summary>
/// <remarks>
/// Some are posted on the device; the others go to the game server as one list, which replaces the previous one. A feature
/// takes part by registering itself under its source interface, such as <see cref="ITriviaReminderSource"/>.
/// </remarks>
public sealed class LocalNotificationsScheduler
{
    internal const string ModalAction = "modal";

    private readonly List<Notification> _debugNotifications = [];
    private List<NotificationData> _serverList = [];
    private IConfig _config = null!;
    private ILocalizationManager _texts = null!;
    private ILivesManager _livesManager = null!;
    private GachaManager _gachaManager = null!;
    private RpcCommandManager? _rpcCommandManager;
    private DailyReminders _daily = null!;
    private EventReminders _events = null!;
    private INotificationManager _notificationManager = null!;

    public void Init(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _texts = context.Resolve<ILocalizationManager>();
        _livesManager = context.Resolve<ILivesManager>();
        _gachaManager = context.Resolve<GachaManager>();
        // May be null. The list is then still handed to SendAsync, and just the SendAll call at
        // the end of Schedule is skipped.
        _rpcCommandManager = context.Resolve<RpcCommandManager?>(allowNull: true);
        _daily = new DailyReminders(context);
        _events = new EventReminders(context);
    }

    public void ProvideNotificationManager(INotificationManager notificationManager) =>
        _notificationManager = notificationManager;

    public void RemoveAllPendingNotifications() => _notificationManager.RemoveAllPendingNotifications();

    /// <summary>Adds a notification that the next pass of a debug build posts.</summary>
    public void AddLocalDebugNotifications(Notification notification) => _debugNotifications.Add(notification);

    /// <summary>Posts the reminders of the device and sends the server its list, without waiting for a frame.</summary>
    public void Schedule()
    {
        // A new list instead of a cleared one, so that the list handed over by the previous pass
        // is not changed while it may still be in use.
        _serverList = [];
        ScheduleAll(_daily.GetComeBackReminders());
        ScheduleGameEventsNotifications(localOnly: false);
        ScheduleAll(_daily.GetTriviaReminders());
        ScheduleRefill("LIFES_REFILLED", "lives", _livesManager.TimeTillAllLivesRefill);
        ScheduleRefill("GACHA_REFILLED", "gacha", _gachaManager.GetTimeUntilFreeRollForNotification(GachaType.OutOfMoves));
        ScheduleAll(_daily.GetTaskReminders());
        // These are ready-made notifications, so they skip ScheduleById with its texts and its
        // time check. The list is emptied afterwards so that the next pass does not post them
        // again.
        if (AppDefinesConverter.QzvDebugBuild)
        {
            _debugNotifications.ForEach(_notificationManager.Schedule);
            _debugNotifications.Clear();
        }

        // An empty list is sent as well: because a list replaces the one before, this is what
        // takes back reminders that no longer apply. SendAll has to follow, so that the new
        // command does not wait for a frame.
        RpcCommands.SendAsync<ScheduleNotificationsCommand>(_serverList).Forget();
        _rpcCommandManager?.SendAll();
    }

    /// <summary>
    /// With localOnly true, the start and end reminders are posted on the device at once. With
    /// false they just join the server list, which goes out at the end of Schedule.
    /// </summary>
    public void ScheduleGameEventsNotifications(bool localOnly) => ScheduleAll(_events.GetStartReminders()
        .Concat(_events.GetEndReminders())
        .Select(reminder => reminder with { IsLocalOnly = localOnly }));

    /// <summary>
    /// A null title marks the entry as based on configuration: ParamsConfigBased is true and the
    /// subtitle goes out as null instead of the record's default empty string. Type and
    /// ExpiresInSeconds are not sent.
    /// </summary>
    private static NotificationData ToServerEntry(Reminder reminder) => new()
    {
        Id = reminder.Id,
        Time = reminder.Seconds,
        ParamsConfigBased = reminder.Title is null,
        CustomTitle = reminder.Title,
        CustomSubtitle = reminder.Title is null ? null : reminder.Subtitle,
        CustomMessage = reminder.Message,
        CustomIcon = reminder.LargeIcon,
        CustomAction = reminder.Action,
        CustomActionParams = reminder.ActionParams,
    };

    /// <summary>
    /// Leaves Title null, so the texts come from the configuration row named by the id, while the
    /// action given here wins over the one in the row. A refill that is done or due within a second
    /// gets no reminder: 1 returns at once, 2 is posted.
    /// </summary>
    private void ScheduleRefill(string id, string type, long seconds)
    {
        if (seconds <= 1)
            return;

        ScheduleById(new Reminder(id, type, seconds)
        {
            Action = ModalAction,
            ActionParams = "action=continue_level_flow",
            IsLocalOnly = true,
        });
    }

    private void ScheduleAll(IEnumerable<Reminder> reminders)
    {
        foreach (Reminder reminder in reminders)
            ScheduleById(reminder);
    }

    /// <summary>
    /// A server reminder is added as it is, even without texts or with a time of 0. A device
    /// reminder without a title first takes its texts from its row. The pattern then drops both a
    /// null, for a missing row, and a time that is not in the future: 0 seconds is dropped, 1 is
    /// posted.
    /// </summary>
    private void ScheduleById(Reminder reminder)
    {
        if (!reminder.IsLocalOnly)
            _serverList.Add(ToServerEntry(reminder));
        else if ((reminder.Title is null ? WithTextsOfRow(reminder) : reminder) is { Seconds: > 0 } complete)
            InternalScheduleById(complete);
    }

    /// <summary>Returns null, and logs an error, if the reminder has no row.</summary>
    private Reminder? WithTextsOfRow(Reminder reminder)
    {
        LocalNotificationsConfig row = default;
        // Comparing with true also covers a missing table, where the call yields null: the row
        // then counts as not found and stays at its default.
        bool isFound = _config.Get<LocalNotificationsConfig>()?.TryGetValue(reminder.Id, out row) == true;
        if (!isFound || row.IsNull())
        {
            string problem = isFound ? " local notification config is empty" : " local notification config not found";
            QzvDebug.LogError(LogCat.Notification, $"ScheduleByID :{reminder.Id}{problem}");
            return null;
        }

        // Title and Message of the row are text ids and get localised, while Subtitle is taken
        // over as it stands. Action and ActionParams are chosen separately: a reminder with an
        // action but no parameters keeps its action and takes the parameters of the row.
        return reminder with
        {
            Title = _texts.LocalizedNotificationTextForIOS(row.Title ?? ""),
            Subtitle = row.Subtitle ?? "",
            Message = _texts.LocalizedNotificationTextForIOS(row.Message ?? ""),
            Action = reminder.Action.Length > 0 ? reminder.Action : row.Action ?? "",
            ActionParams = reminder.ActionParams.Length > 0 ? reminder.ActionParams : row.ActionParams ?? "",
        };
    }

    /// <summary>
    /// The times are long and are narrowed to int here. Saturating caps a larger value at
    /// 2147483647 seconds, about 68 years, where a plain cast could wrap round to a negative time.
    /// A missing expiry is passed on as null.
    /// </summary>
    private void InternalScheduleById(Reminder reminder) => _notificationManager.Schedule(new NotificationBuilder()
        .WitId(reminder.Id)
        .WitType(reminder.Type)
        .Title(reminder.Title)
        .Subtitle(reminder.Subtitle)
        .Message(reminder.Message)
        .ScheduleIn(int.CreateSaturating(reminder.Seconds))
        .ExpiresIn(reminder.ExpiresInSeconds is { } seconds ? int.CreateSaturating(seconds) : null)
        .WithLoadingAction(reminder.Action, reminder.ActionParams)
        .WithImage("")
        .WithLargeIcon(reminder.LargeIcon)
        .WithBadgeNumber(1)
        .Build());
}
