using Engine.Storage;
using Engine.Testing;
using Game.Tests.Config;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.Config;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.Tests.Player;

public sealed class PlayerManagerTests : IDisposable, IUpdateDispatcher, IPlayerLoginDataReciever
{
    private readonly TestStage _stage = new();
    private readonly AccountManager _accounts = new();
    private readonly PlayerManager _players = new();
    private readonly WalletManager _wallet = new();
    private readonly MessageDispatcher _dispatcher = new();

    public PlayerManagerTests()
    {
        IncrementalContext context = new();
        context.AddServiceToRegister<IConfig>(ConfigTables.Of());
        context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        context.AddServiceToRegister<IUpdateDispatcher>(this);
        context.AddServiceToRegister<IPlayerLoginDataReciever>(this);
        context.AddServiceToRegister<ISignInManager>(new FirebaseSignInManager());
        context.AddServiceToRegister(new ProtobufSerializer());
        context.AddServiceToRegister<IAccountManager>(_accounts);
        context.AddServiceToRegister<IPlayerManager>(_players);
        context.RegisterContext();
        Task loading = _accounts.Init(context);
        Assert.True(_stage.StepUntil(() => loading.IsCompletedSuccessfully));
        _wallet.Init(_players);
        _players.Init(_wallet, new ProtobufSerializer());
    }

    public event Action? OnUpdate;

    event Action IUpdateDispatcher.OnFixedUpdate
    {
        add { }
        remove { }
    }

    event Action IUpdateDispatcher.OnLateUpdate
    {
        add { }
        remove { }
    }

    private static string SavedHash => Preferences.GetString(LocalGameSave.SaveHmacKey);

    public void Dispose()
    {
        _dispatcher.Dispose();
        _stage.Dispose();
    }

    [Fact]
    public void ManyChangesMakeOneSaveWithTheLastOfThem()
    {
        for (int stars = 1; stars <= 10; stars++)
        {
            _players.AddStar(1);
            _players.MarkDirty(force: false);
            _stage.Step(frames: stars % 2);
        }

        Assert.Equal("", SavedHash);
        _stage.Run(0.2);
        Assert.Equal(10, Saved().Inventory!.PlayerItems!["star"]);
        OnUpdate?.Invoke();
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void APauseSavesAtOnceEvenWhileAnOlderSaveRuns()
    {
        _players.AddStar(1);
        _players.SendAppToBackground();
        Assert.Equal(1, Saved().Inventory!.PlayerItems!["star"]);

        _players.AddStar(1);
        _players.MarkDirty(force: true);
        _players.AddStar(1);
        _players.SendAppToBackground();
        _stage.Run(0.2);
        Assert.Equal(3, Saved().Inventory!.PlayerItems!["star"]);
        Assert.Empty(_stage.Errors);
    }

    [Fact]
    public void AfterAResetNothingIsSaved()
    {
        _players.MarkDirty(force: true);
        ResetPlayer.IsPlayerResetInThisSession = true;
        _players.SendAppToBackground();
        _stage.Run(0.2);
        Assert.False(File.Exists(LocalGameSave.GetFilename()));
    }

    void IPlayerLoginDataReciever.OnLoginCompleted()
    {
    }

    void IPlayerLoginDataReciever.OnProfileLoaded()
    {
    }

    void IPlayerLoginDataReciever.ScenePreInstantiate()
    {
    }

    private static PBPlayer Saved()
    {
        byte[] bytes = File.ReadAllBytes(LocalGameSave.GetFilename());
        Assert.Equal(SavedHash, LocalGameSave.GetSaveHmac(bytes));
        return new GameSerializer().Decode<PBPlayer>(bytes);
    }
}
