using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Serialization;
using Tilewind.Match3.Model;
using Tilewind.Meta.Wallet;

namespace Tilewind.Player;

/// <summary>Holds the player of the account, and saves what has changed.</summary>
public sealed partial class PlayerManager : IPlayerManager, IWalletTransactionObserver, IContextInitializable
{
    private const string StarUid = "star";

    private bool _initialized;
    private IWalletManager? _walletManager;
    private ProtobufSerializer _serializer = null!;
    private IAccountManager? _accountManager;
    private IEventDispatcher _eventDispatcher = null!;

    public IPlayer? Player => _accountManager?.LocalPlayer;

    public IInventory? PlayerInventory => Player?.Inventory;

    public ILevel? CurrentLevel { get; private set; }

    public bool IgnoreVisualTransactions => false;

    public int StarCount => PlayerInventory?.GetItemCount(StarUid) ?? 0;

    public void InitializeByContext(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        SetupConfigs(context.Resolve<IConfig>(), changedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
        IUpdateDispatcher updates = context.Resolve<IUpdateDispatcher>();
        updates.OnUpdate -= UploadWhenDue;
        updates.OnUpdate += UploadWhenDue;
    }

    /// <summary>From now on the player is saved.</summary>
    public void Init(IWalletManager? walletManager, ProtobufSerializer serializer)
    {
        _walletManager = walletManager;
        _serializer = serializer;
        _initialized = true;
    }

    public void TransactionMade(Transaction transaction) => MarkDirty(force: false);

    public void SetCurrentLevel(ILevel? level) => CurrentLevel = level;

    public void AddStar(int amount) => PlayerInventory?.AddItem(StarUid, amount);

    public void SpendStar(int amount) => PlayerInventory?.SpendItem(StarUid, amount);

    public void IncSessionsNumber()
    {
        if (Player?.PlayerDO.Stats is { } stats)
            stats.SessionsNumber++;
    }

    public int GetSessionNumber() => Player?.GetNumberOfSessions() ?? 0;

    public float GetOnAimToWinSkillModifier() => Player?.PlayerDO.OnAimToWinSkillModifier ?? 0;

    public float GetOnAimToLoseSkillModifier() => Player?.PlayerDO.OnAimToLoseSkillModifier ?? 0;

    public void SetOnAimToWinSkillModifier(float value)
    {
        if (Player is { } player)
            player.PlayerDO.OnAimToWinSkillModifier = value;
    }

    public void SetOnAimToLoseSkillModifier(float value)
    {
        if (Player is { } player)
            player.PlayerDO.OnAimToLoseSkillModifier = value;
    }
}
