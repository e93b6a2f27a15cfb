using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Core.Serialization;
using Tilewind.Player.Login;

namespace Tilewind.Player;

/// <summary>The account of a player whom only this machine knows.</summary>
public sealed partial class AccountManager : IAccountManager
{
    private IPlayerLoginDataReciever _loginReceiver = null!;
    private ISignInManager _signInManager = null!;

    public Profile Profile { get; private set; } = new();

    public bool LoggedIn { get; private set; }

    /// <summary>Also loads the saved game.</summary>
    public Task Init(IContext context)
    {
        _loginReceiver = context.Resolve<IPlayerLoginDataReciever>();
        _signInManager = context.Resolve<ISignInManager>();
        Profile.Uid = MultiDevice.GetUserId();
        return LoadPlayer(context.Resolve<ProtobufSerializer>());
    }

    public void SendLoginCommand(bool applyChangesImmediately, Action? callback) => LoginAsync(callback).Forget();

    public Task TryUpdatePlayer(Action? callback, bool shouldRestart)
    {
        callback?.Invoke();
        return Task.CompletedTask;
    }

    /// <summary>Forgets the player; the next start makes a new one.</summary>
    public void DeleteLocalPlayerData()
    {
        Profile = new Profile();
        _signInManager.Reset();
    }

    public void Restart() => Logout();

    public void Logout() => LoggedIn = false;

    public IReadOnlyList<AccountType> GetAuthSources() => _signInManager.GetAuthSources();

    private async Task LoginAsync(Action? callback)
    {
        await Frames.Next();
        if (!LoggedIn)
            _loginReceiver.ScenePreInstantiate();

        LoggedIn = true;
        callback?.Invoke();
    }
}
