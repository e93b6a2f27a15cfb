using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Core.Extensions;

namespace Tilewind.Player;

/// <summary>The account of a player whom only this machine knows.</summary>
public sealed partial class AccountManager : IAccountManager
{
    private IPlayerLoginDataReciever _loginReceiver = null!;

    public Profile Profile { get; } = new();

    public bool LoggedIn { get; private set; }

    public Task Init(IContext context)
    {
        _loginReceiver = context.Resolve<IPlayerLoginDataReciever>();
        Profile.Uid = MultiDevice.GetUserId();
        return Task.CompletedTask;
    }

    public void SendLoginCommand(bool applyChangesImmediately, Action? callback) => LoginAsync(callback).Forget();

    public Task TryUpdatePlayer(Action? callback, bool shouldRestart)
    {
        callback?.Invoke();
        return Task.CompletedTask;
    }

    public void Restart() => LoggedIn = false;

    private async Task LoginAsync(Action? callback)
    {
        await Frames.Next();
        if (!LoggedIn)
            _loginReceiver.ScenePreInstantiate();

        LoggedIn = true;
        callback?.Invoke();
    }
}
