/*
 * Queues a configuration check on the async command manager after two minutes of waiting, or
 * sooner after a reset. Init has to run first: until it supplies the manager, OnFrame returns at
 * once. From then on OnFrame alternates between waiting for a connection and counting up _timer,
 * while the reset event and a return from the background cut the wait short by moving _timer
 * forward.
 */
using Engine.Devices;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;

namespace Tilewind.App.AsyncCommands;

/// <summary>Looks for newer configuration every two minutes.</summary>
public sealed class AsyncCommandGenerator : QzvComponent
{
    private const float BackgroundDurationToResetTime = 5;
    private const float WaitTime = 120;

    /// <summary>The timer's value after a reset, which makes the next check come almost at once.</summary>
    private const float TimeAfterReset = WaitTime - 0.5f;

    private IAsyncCommandManager? _asyncCommandManager;
    private IEventDispatcher? _eventDispatcher;
    private bool _isWaiting;
    private float _timer;
    /// <summary>
    /// UTC time in seconds at which focus was last lost, or 0 before the first loss.
    /// </summary>
    private double _focusTime;

    public void Init(IContext context)
    {
        _asyncCommandManager = context.Resolve<IAsyncCommandManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removing before adding keeps a repeated Init from registering a handler twice.
        _eventDispatcher.RemoveListener<GetAllMessagesTimerResetEvent>(OnTimerReset);
        _eventDispatcher.AddListener<GetAllMessagesTimerResetEvent>(OnTimerReset);
        AppEvents.FocusChanged.Remove(OnFocusChanged);
        AppEvents.FocusChanged.Add(OnFocusChanged);
    }

    protected override void OnFrame()
    {
        if (_asyncCommandManager is null)
            return;

        // The count starts from 0 only once there is a connection. A reset that arrives in this
        // state is lost, because _timer is cleared here.
        if (!_isWaiting)
        {
            _isWaiting = ConnectivityStatusManager.ConnectivityReachable;
            _timer = 0;
            return;
        }

        _timer += FrameTime.UnscaledDelta;
        if (_timer < WaitTime)
            return;

        _isWaiting = false;
        var commands = new CommandsSequence(inclusiveFailureCondition: true, track: true);
        commands.AddCommand(new FetchConfigsCommand());
        commands.AddCommand(new FetchBrainCloudConfigsCommand());
        _asyncCommandManager.PushCmd(commands);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _eventDispatcher?.RemoveListener<GetAllMessagesTimerResetEvent>(OnTimerReset);
        AppEvents.FocusChanged.Remove(OnFocusChanged);
    }

    private void OnTimerReset(GetAllMessagesTimerResetEvent message) => _timer = TimeAfterReset;

    private void OnFocusChanged(bool hasFocus)
    {
        // Losing focus at 1000.0 and regaining it at 1004.0 changes nothing; regaining it at
        // 1006.0 sets _timer to 119.5, so a running wait ends half a second later.
        double now = GameLoop.Current.Clock.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0;
        if (!hasFocus)
            _focusTime = now;
        else if (_focusTime > 0 && now - _focusTime > BackgroundDurationToResetTime)
            _timer = TimeAfterReset;
    }
}
