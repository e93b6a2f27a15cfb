using Engine.Devices;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Time;
using Tilewind.Player;
using Tilewind.Player.State;

namespace Tilewind.Meta.Calendar;

/// <inheritdoc cref="ICalendar"/>
/// <remarks>
/// <para>
/// The dates are midnight in UTC and on the wall clock, the hour at which timed events begin and end, and those of the features.
/// They are compared with the clock in every frame, so one that passes while the window is minimised or the computer sleeps is
/// noticed at once afterwards.
/// </para>
/// <para>
/// Without a connection, features can follow a date only in part. The message is then sent again when the connection returns.
/// </para>
/// <para>
/// After a sleep it also asks for newer configuration, and sets the game's clock if that stood still. The clock follows the
/// device until the server can be reached. When it was ahead and has been put right, the player's dates are repaired.
/// </para>
/// </remarks>
public sealed class CalendarWatcher : ICalendar, IContextInitializable, IContextReleasable
{
    /// <summary>The server's clock may be a little behind, and must have passed the date too.</summary>
    private const double MarginSeconds = 1;

    private const double TolerableLagSeconds = 5;
    private const double SleepSeconds = 60;

    /// <summary>How long to wait before the server is asked for its time again.</summary>
    private const double RetrySeconds = 30;

    private readonly List<Func<IEnumerable<double>>> _dates = [];
    private IUpdateDispatcher? _updateDispatcher;
    private IEventDispatcher _eventDispatcher = null!;
    private IConfig _config = null!;
    private TimeManager _timeManager = null!;
    private IPlayerManager _playerManager = null!;
    private BrainCloudManager _backend = null!;
    private DateTimeOffset _lastFrame;

    /// <summary>When the server was asked for its time; the default value to ask at once.</summary>
    private DateTimeOffset _lastRequest;

    private bool _isSettingClock;

    /// <summary>Whether features have last looked at the dates without a connection. After the start it is not known yet.</summary>
    private bool _wasFollowedOffline = true;

    /// <summary>The player whose dates were checked last; null if the clock has been set back since then.</summary>
    private IPlayer? _playerWithSoundDates;

    /// <summary>The dates up to this one have been announced. All times are in Unix seconds.</summary>
    private double _announcedTime;

    /// <summary>Null if it has to be looked up.</summary>
    private double? _nextDate;

    public bool IsUpToDate => !IsClockWrong && _timeManager.CurrentTimeStamp() < (_nextDate ??= FindNextDate()) + MarginSeconds;

    private static DateTimeOffset DeviceTime => GameLoop.Current.Clock.GetUtcNow();

    private bool IsClockWrong => Math.Abs(_timeManager.LagSeconds) > TolerableLagSeconds;

    public void InitializeByContext(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _config = context.Resolve<IConfig>();
        _timeManager = context.Resolve<TimeManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _backend = context.Resolve<BrainCloudManager>();
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
        _updateDispatcher.OnUpdate += OnUpdate;
        AppEvents.Paused.Add(OnPaused);
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        _lastFrame = DeviceTime;
        _announcedTime = _timeManager.CurrentTimeStamp();
    }

    public void ReleaseByContext(IContext context)
    {
        _updateDispatcher?.OnUpdate -= OnUpdate;
        AppEvents.Paused.Remove(OnPaused);
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        _dates.Clear();
    }

    public void AddDates(Func<IEnumerable<double>> getDates)
    {
        _dates.Add(getDates);
        LookAgain();
    }

    public void LookAgain() => _nextDate = null;

    private void OnUpdate()
    {
        NoticeSleep();
        double now = _timeManager.CurrentTimeStamp();
        _nextDate ??= FindNextDate();
        bool isSetBack = now <= _announcedTime - TolerableLagSeconds;
        if (isSetBack)
            _playerWithSoundDates = null;

        if (!TryRepairDates(now) && !isSetBack && now < _nextDate + MarginSeconds)
            return;

        _announcedTime = now - MarginSeconds;
        LookAgain();
        Announce();
    }

    /// <summary>Repairs what was dated while the clock was ahead. Only the server's time can tell.</summary>
    private bool TryRepairDates(double now)
    {
        IPlayer? player = _playerManager.Player;
        if (player is null || player == _playerWithSoundDates || !_timeManager.HasLastServerTimeStamp)
            return false;

        _playerWithSoundDates = player;
        bool isRepaired = SavedDates.TryRepair(player.PlayerDO, now);
        if (isRepaired)
            _playerManager.MarkDirty(force: true);

        return isRepaired;
    }

    private void Announce()
    {
        _wasFollowedOffline = !ConnectivityStatusManager.ConnectivityReachable;
        _eventDispatcher.Send<DateBoundaryPassed>();
    }

    private void NoticeSleep()
    {
        DateTimeOffset now = DeviceTime;
        if ((now - _lastFrame).TotalSeconds > SleepSeconds)
            _eventDispatcher.Send<GetAllMessagesTimerResetEvent>();

        _lastFrame = now;
        if (_isSettingClock)
            return;

        if (IsClockWrong)
            SetClock();
        else if (!_timeManager.HasLastServerTimeStamp)
            AskServerAgain(now);
    }

    private void SetClock()
    {
        if (_timeManager.HasLastServerTimeStamp && ConnectivityStatusManager.ConnectivityReachable)
            AskServer();
        else
            _timeManager.FollowDevice();
    }

    private void AskServerAgain(DateTimeOffset now)
    {
        // The next sign-in asks by itself.
        if (!_backend.HasSession)
            _lastRequest = now;
        else if (ConnectivityStatusManager.ConnectivityReachable && (now - _lastRequest).Duration().TotalSeconds > RetrySeconds)
            AskServer();
    }

    private void AskServer()
    {
        _lastRequest = DeviceTime;
        _isSettingClock = true;
        _backend.SyncTimeManager(() => _isSettingClock = false, OnFailure);

        void OnFailure()
        {
            _isSettingClock = false;
            _timeManager.FollowDevice();
        }
    }

    private double FindNextDate()
    {
        double day = _announcedTime - (_announcedTime % Util.SECONDS_IN_A_DAY);
        GameEventMetaConfig settings = _config.TryGetDefaultFromDictionary<GameEventMetaConfig>();
        double eventTime = settings.IsNull() ? 0 : new TimeSpan(settings.UtcHourToStart, settings.UtcMinuteToStart, 0).TotalSeconds;
        IEnumerable<double> dates =
        [
            day + eventTime,
            day + Util.SECONDS_IN_A_DAY,
            day + Util.SECONDS_IN_A_DAY + eventTime,
            TimeManager.GetNextLocalMidnight(_announcedTime),
            .. _dates.SelectMany(static getDates => getDates()),
        ];
        return dates.Where(date => date > _announcedTime).Min();
    }

    private void OnConnectivityChanged(bool isReachable)
    {
        _lastRequest = default;
        if (isReachable && _wasFollowedOffline)
            Announce();
    }

    /// <summary>The root asks by itself when the window is restored.</summary>
    private void OnPaused(bool isPaused) => _lastFrame = DeviceTime;
}
