using Tilewind.App.Contexts;
using Tilewind.Backend.FormPost;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;

namespace Tilewind.App;

/// <summary>Restarts the game after a connection error, as soon as the connection is back.</summary>
public sealed class AppRestartOnRPCErrorDaemon : QzvComponent
{
    private const float CheckSeconds = 3;

    // The first check comes later than the others, so that a short interruption is over by then.
    private float _timer = -5;
    private IRPCService? _rpcService;
    private IRestartable? _restartable;

    public void Init(IContext context, IRestartable appController)
    {
        ArgumentNullException.ThrowIfNull(appController);
        _rpcService = context.Resolve<IRPCService>();
        _restartable = appController;
        _rpcService.OnConnectionErrorDetails -= OnError;
        _rpcService.OnConnectionErrorDetails += OnError;
    }

    protected override void OnStarted() => Enabled = false;

    protected override void OnFrame()
    {
        _timer += FrameTime.UnscaledDelta;
        if (_timer < CheckSeconds)
            return;

        _timer = 0;
        if (ConnectivityStatusManager.ConnectivityReachable)
            ForceRestartAll();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_rpcService is not null)
            _rpcService.OnConnectionErrorDetails -= OnError;
    }

    private void OnError(string error)
    {
        // The first query starts the monitoring, so that the result is known by the first check.
        _ = ConnectivityStatusManager.ConnectivityReachable;
        Enabled = true;
    }

    private void ForceRestartAll() => _restartable?.Restart(logout: false);
}
