/*
 * Follows AppRestartOnRPCErrorDaemon from a connection error to the restart of the game.
 * FailingService raises the error on demand, the stage's web answers the probe, and the test class
 * itself is the IRestartable that counts restarts.
 */
using Engine.Scene;
using Engine.Storage;
using Engine.Testing;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Backend.FormPost;
using Tilewind.Core.Bus;

namespace Tilewind.Tests.App;

public class AppRestartTests : IRestartable
{
    private int _restarts;

    [Fact]
    public void The_game_starts_anew_only_when_the_internet_is_back()
    {
        using TestStage stage = new();
        // The host has to match the one answered below, or the daemon never learns that the
        // connection is back.
        Preferences.Set("Connectivity/URL", "https://probe.test");
        FailingService service = new();
        EngineContext context = new();
        context.AddServiceToRegister<IRPCService>(service);
        context.RegisterContext(null);
        var daemon = new SceneObject("Root").Add<AppRestartOnRPCErrorDaemon>();
        daemon.Init(context, this);
        // The second Init must not leave a second subscription behind, which HasListeners would
        // reveal after the daemon is destroyed.
        daemon.Init(context, this);

        stage.Run(20);
        Assert.False(daemon.Enabled);
        service.Fail();
        stage.Run(20);
        // The error alone does not restart the game, however long the probe goes unanswered here.
        Assert.Equal(0, _restarts);

        stage.Web.Answer("probe.test", "");
        Assert.True(stage.StepUntil(() => _restarts == 1));
        daemon.DestroyNow();
        Assert.False(service.HasListeners);
    }

    void IRestartable.Restart(bool logout) => _restarts++;

    private sealed class FailingService : IRPCService
    {
        public event Action<string>? OnConnectionErrorDetails;

        public bool HasListeners => OnConnectionErrorDetails is not null;

        public void Fail() => OnConnectionErrorDetails?.Invoke("no answer");

        /// <summary>
        /// Throws, as do the methods below it except InitializeByContext, so that an unexpected
        /// call shows up.
        /// </summary>
        public void AddRequest(RPCRequest request) => throw new NotSupportedException();

        public void ExecuteRequests(Action<IReadOnlyDictionary<string, RPCResponse>?>? callback) =>
            throw new NotSupportedException();

        public void SetSession(string sessionId) => throw new NotSupportedException();

        public void OnMessage(IGameMessage message) => throw new NotSupportedException();

        public void InitializeByContext(IContext context)
        {
        }
    }
}
