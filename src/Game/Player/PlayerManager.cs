using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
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
    private IBundleManager _assetBundleManager = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private TimeManager _timeManager = null!;
    private IConfig _config = null!;

    public IPlayer? Player => _accountManager?.LocalPlayer;

    public IInventory? PlayerInventory => Player?.Inventory;

    public ILevel? CurrentLevel { get; private set; }

    public bool IgnoreVisualTransactions => false;

    public int StarCount => PlayerInventory?.GetItemCount(StarUid) ?? 0;

    public void InitializeByContext(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _assetBundleManager = context.Resolve<IBundleManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _timeManager = context.Resolve<TimeManager>();
        _config = context.Resolve<IConfig>();
        SetupConfigs(_config, changedConfigs: null);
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
}
