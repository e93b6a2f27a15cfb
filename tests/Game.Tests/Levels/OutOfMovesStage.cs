using Engine.Scene;
using Engine.Templating;
using Engine.Ui;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Config.Resolvers;
using Tilewind.Core.Time;
using Tilewind.DevTools.Boards;
using Tilewind.Levels;
using Tilewind.Levels.Goals;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Tests.Content;
using Tilewind.Tests.Meta;
using Tilewind.Tests.Player;
using Tilewind.Tests.Ui.Views;
using Tilewind.Ui.Inputs;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Levels;

/// <summary>The modals of a lost level, in front of a player with 1000 coins.</summary>
internal sealed class OutOfMovesStage : IDisposable
{
    public OutOfMovesStage(int price)
    {
        // Ui is set by its initializer before this body runs, so the player can already use its
        // stage.
        Player = new PlayerRun(Ui.Stage);
        Ui.Context.AddServiceToRegister(StandIn.For<IPlayerManager>(Player.Inventory));
        Ui.Context.AddServiceToRegister<IWalletManager>(Player.Wallet);
        Ui.Context.AddServiceToRegister<IUIWalletManager>(Player.AppContext.Resolve<IUIWalletManager>());
        Ui.Context.AddServiceToRegister<IGameEventManager>(new FakeGameEvents().Manager);
        Ui.Context.AddServiceToRegister(StandIn.For<IButlerGiftManager>());
        Ui.Context.AddServiceToRegister(StandIn.For<ILocationManager>(StandIn.For<ILocation>("harbour_1")));
        Ui.Context.AddServiceToRegister(new CurrencyIconsLoader(new FakeAssets()));
        Ui.Context.AddServiceToRegister(StandIn.For<ILivesManager>());
        Ui.Context.AddServiceToRegister(StandIn.For<IInputManager>());
        Ui.Context.AddServiceToRegister(new TimeManager());
        Ui.Context.AddServiceToRegister(new GachaManager());
        Ui.Context.AddServiceToRegister<BannerManager>(new NoBanners());
        // The services are added before this call, and what follows resolves the config and the
        // dispatcher from the finished context.
        Ui.Context.RegisterContext();
        AddRows(price);

        Register<OutOfMovesController, IOutOfMovesViewPresenter>(ModalsType.LevelOutOfMoves, OutOfMovesPanelTemplate.Build);
        Register<OutOfMovesBoosterOfferController, IOutOfMovesBoosterOfferViewPresenter>(
            ModalsType.OutOfMovesBoosterOfferModal, OutOfMovesBoosterOfferTemplate.Build);
        Register<GameEventLoseLevelWarningController, IGameEventLoseLevelWarningViewPresenter>(
            ModalsType.GameEventLoseLevelWarning, GameEventLoseLevelWarningTemplate.Build);
        // The board is a plain square of 600 by 600 on the same canvas as the modals, so a test
        // can move it and compare places on the screen.
        Board = (UiRect)new SceneObject("Board", Ui.Stage.Canvas.Transform).Transform;
        Board.SizeDelta = new(600);
        Ui.Context.Resolve<IEventDispatcher>().AddListener<MoreMovesAddedEvent>(OnMovesAdded);
        Ui.Context.Resolve<IEventDispatcher>().AddListener<MoreMovesCancelledEvent>(OnMovesDeclined);
    }

    public UiStage Ui { get; } = new();

    /// <summary>The board behind the modal.</summary>
    public UiRect Board { get; }

    public PlayerRun Player { get; }

    /// <summary>
    /// Reads the amount stored under "regular", the same key in which the prices are given, so a
    /// purchase at 400 takes this from 1000 to 600.
    /// </summary>
    public long Coins => Player.Wallet.Balance.GetCurrencyDelta("regular");

    /// <summary>Moves, boosters with them, and whether they were paid.</summary>
    public List<(int Moves, string Boosters, bool IsPaid)> Added { get; } = [];

    /// <summary>How the level ends.</summary>
    public List<LevelOutcome> Ended { get; } = [];

    public OutOfMovesViewPresenter Open(OutOfMovesContentData content, int attempts = 1)
    {
        GoalResourcesPanel goals = new SceneObject("Goals", Ui.Stage.Canvas.Transform).Add<GoalResourcesPanel>();
        var modal = Ui.ModalsBuilder.CreateModalView<OutOfMovesController>(ModalsType.LevelOutOfMoves)!;
        modal.Setup(content);
        modal.SetupLevel(StandIn.For<ILevel>("harbour_1", attempts));
        modal.SetupBoard(Board, goals);
        modal.ShowModal();
        Ui.Stage.Run(1);
        return (OutOfMovesViewPresenter)modal.GetView!;
    }

    /// <summary>New offers arrive while the game runs.</summary>
    public void ChangePrice(int price)
    {
        // The rows are replaced before the event is raised, so a listener that reads the config
        // finds the new price. The event names only the offer table, although the booster packs
        // get the new price too.
        AddRows(price);
        Tilewind.Config.Config.RaiseConfigUpdated(Ui.Context.Resolve<IConfig>(), new HashSet<Type> { typeof(OfferConfig) });
    }

    public void Dispose()
    {
        // The player was made on the stage of Ui and so is disposed before it.
        Player.Dispose();
        Ui.Dispose();
    }

    private void AddRows(int price)
    {
        // One price object serves the offer and both booster packs, so the price given to the
        // stage is what any of these purchases costs.
        PriceT coins = new() { Currencies = [new CurrencyT { Key = "regular", Value = price }] };
        // The offer holds two steps for its number of moves, 6 under key 2 and 8 under key 4. The
        // pack of 9 shovels stands before the pack of 3, so a test can tell whether the modal
        // simply takes the first.
        IConfigResolver[] tables =
        [
            ConfigTables.Table<OfferConfig, OfferConfigT>(new OfferConfigT
            {
                Uid = "turns_plus_5",
                PriceFb = coins,
                ExtraReward = "bomb",
                EscalatingMovesFb = [new() { Key = 2, Value = 6 }, new() { Key = 4, Value = 8 }],
            }),
            ConfigTables.Table<BoosterConfig, BoosterConfigT>(new BoosterConfigT { Uid = "shovel", Name = "Shovel" }),
            ConfigTables.Table<IAPStoreVirtualItemPackConfig, IAPStoreVirtualItemPackConfigT>(new IAPStoreVirtualItemPackConfigT
            {
                Uid = "pack",
                ItemUid = "shovel",
                PacksFb = [new() { Amount = 9, Price = coins }, new() { Amount = 3, Price = coins }],
            }),
        ];
        // A table added again under the same name takes the place of the earlier one, which
        // ChangePrice relies on.
        foreach (IConfigResolver table in tables)
            Ui.Context.Resolve<IConfig>().AddConfig(table.GetName(), table, isUpdate: false);
    }

    /// <summary>
    /// Ties a modal type to a template and to its controller and view. The template name is made
    /// from the type, for example "TestLevelOutOfMoves", so the modals don't share one.
    /// </summary>
    private void Register<TController, TView>(ModalsType type, Func<UiBuilder, SceneObject> build)
        where TController : class, Tilewind.Ui.Views.IController<TView>, new()
        where TView : class, Tilewind.Ui.Views.IViewPresenter
    {
        BuilderRegistry.AddTemplate($"Test{type}", build);
        Ui.ModalsBuilder.RegisterView<TController, TView>(type);
    }

    /// <summary>
    /// Keeps the moves, the boosters and the paid flag; the third argument of the message, Arg2, is
    /// left out.
    /// </summary>
    private void OnMovesAdded(MoreMovesAddedEvent message) => Added.Add((message.Arg0, message.Arg1, message.Arg3));

    private void OnMovesDeclined(MoreMovesCancelledEvent message) => Ended.Add(message.Outcome);

    /// <summary>
    /// Skips the set-up of the base class and answers a container with an empty list, so the modals
    /// open without banners.
    /// </summary>
    private sealed class NoBanners : BannerManager
    {
        public override void InitializeByContext(IContext context)
        {
        }

        public override void FillContainerWithBanners(IBannerContainer bannerContainer) => bannerContainer.AddBanners([]);
    }
}
