using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Player;

namespace Tilewind.Levels.Boosters;

/// <summary>Aims a booster at the board, applies it and removes it from the player's inventory.</summary>
public abstract class BoostHandlerBase
{
    private IPlayerManager _playerManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private bool _isTutorialLevel;

    protected BoostHandlerBase(BoosterItem type)
    {
        Type = type;
    }

    /// <summary>Raised when the booster's button should refresh. The argument says whether it can be pressed.</summary>
    public event Action<bool>? OnRefreshEvent;

    public BoosterItem Type { get; private set; }

    /// <summary>The booster's id in the configuration and in the inventory.</summary>
    public string Id { get; private set; } = "";

    public int Count => Inventory?.GetBoosterAmount(Id) ?? 0;

    public IInventory? Inventory => _playerManager.PlayerInventory;

    protected IGridController GridController { get; private set; } = null!;

    protected IInputController InputController { get; private set; } = null!;

    protected GameController GameController { get; private set; } = null!;

    /// <summary>
    /// Creates the handler for a booster. Kinds that are not aimed get a handler that does nothing on the board.
    /// </summary>
    public static BoostHandlerBase MakeHandler(BoosterConfig config)
    {
        try
        {
            BoosterItem type = config.EnumName.TryParseToEnum<BoosterItem>();
            BoostHandlerBase handler = MakeHandler(type);
            handler.Type = type;
            handler.Id = config.Uid;
            return handler;
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Match3, $"Failed creating handler for {config.Uid} {failure.Message}");
            return new NoneBoostHandler();
        }
    }

    /// <param name="gridController">The board on the screen.</param>
    /// <param name="input">The touches of the board.</param>
    /// <param name="gc">Takes the moves.</param>
    /// <param name="playerManager">Knows what the player owns.</param>
    /// <param name="eventDispatcher">Hears of each booster that is spent.</param>
    /// <param name="isTutorialLevel">Whether the booster costs nothing.</param>
    public void Init(
        IGridController gridController,
        IInputController input,
        GameController gc,
        IPlayerManager playerManager,
        IEventDispatcher eventDispatcher,
        bool isTutorialLevel)
    {
        GridController = gridController;
        InputController = input;
        GameController = gc;
        _playerManager = playerManager;
        _eventDispatcher = eventDispatcher;
        _isTutorialLevel = isTutorialLevel;
    }

    public void RefreshTutorialStatus(bool isTutorialLevel) => _isTutorialLevel = isTutorialLevel;

    public void Refresh(bool enableButton) => OnRefreshEvent?.Invoke(enableButton);

    /// <summary>Handles the start of a touch on a cell. Returns true if the booster was used.</summary>
    public Task<bool> Start(Coords coords, InputState state) => SpendBooster(OnStart, coords, state);

    /// <summary>Called every frame while the touch lasts. Returns true if the booster was used.</summary>
    public Task<bool> Down(Coords coords, InputState state) => SpendBooster(OnDown, coords, state);

    public Task<bool> Up(Coords coords, InputState state) => SpendBooster(OnUp, coords, state);

    /// <summary>Whether the booster could do anything on a cell.</summary>
    public bool CheckApplicability(Coords coords, BoosterItem item) =>
        GameController.Grid is { } grid && grid.GetCell(coords)?.AcceptsBooster(item, grid) == true;

    protected abstract Task<bool> OnStart(Coords coords, InputState state);

    protected abstract Task<bool> OnDown(Coords coords, InputState state);

    protected abstract Task<bool> OnUp(Coords coords, InputState state);

    private static BoostHandlerBase MakeHandler(BoosterItem type) => type switch
    {
        BoosterItem.Reshuffle => new ReshufleBoostHandler(),
        BoosterItem.Shovel => new ShovelBoostHandler(),
        BoosterItem.CreateLineBreaker => new LinebreakerBoostHandler(),
        BoosterItem.Balloon => new BalloonBoostHandler(),
        BoosterItem.Wind => new WindBoostHandler(),
        BoosterItem.Vertical => new VerticalBoostHandler(),
        BoosterItem.Horizontal => new HorizontalBoostHandler(),
        _ => new NoneBoostHandler(),
    };

    private async Task<bool> SpendBooster(Func<Coords, InputState, Task<bool>> step, Coords coords, InputState state)
    {
        if (Inventory?.HasBooster(Id) != true || !await step(coords, state))
            return false;

        if (_isTutorialLevel)
            return true;

        Inventory?.SpendBooster(Id);
        BoosterSpentEvent message = _eventDispatcher.GetMessage<BoosterSpentEvent>();
        message.Set(Id, GameController.Level?.LevelUid ?? "", "level");
        _eventDispatcher.TriggerEvent(message);
        return true;
    }
}
