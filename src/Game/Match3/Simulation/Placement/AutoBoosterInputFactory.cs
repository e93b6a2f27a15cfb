using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>Finds places for boosters that the player gets without a tap: best where no move needs the tile.</summary>
public sealed partial class AutoBoosterInputFactory : IAutoBoostInputFactory, IContextInitializable
{
    private readonly Dictionary<string, BoosterItem> _enumMap = [];
    private readonly Dictionary<BoosterItem, string> _enumMapReversed = [];

    public void InitializeByContext(IContext context) => Setup(context.Resolve<M3Settings>(), context.Resolve<IConfig>());

    public IEnumerable<AutoBoostPlayerInput> GetInputForAutoBoost(
        IEnumerable<AutoBoostInstance> boostItems,
        Grid grid,
        bool shouldCheckNeighbourCellsForBoosters,
        bool ordered)
    {
        List<Cell> cells = GetAppropriateCells(grid, shouldCheckNeighbourCellsForBoosters, ordered);
        if (cells.Count == 0)
        {
            QzvDebug.LogError(LogCat.Match3, "No enough cells found to put auto-boosters");
            yield break;
        }

        foreach (AutoBoostInstance booster in boostItems)
        {
            if (!_enumMap.TryGetValue(booster.Name, out BoosterItem item))
                continue;

            if (cells.Count == 0)
                yield break;

            Cell? cell = booster.CellPos is { } place
                ? grid.GetCell(place)
                : ordered ? cells[0] : cells.DeterministicRandomInSelf();

            // A fixed place that the board does not have holds no booster.
            if (cell is null)
                continue;

            cells.Remove(cell);
            IPlayerInput input = CreateInput(item, cell.Coords, booster.ExtraInfo);
            yield return new AutoBoostPlayerInput(_enumMapReversed.GetValueOrDefault(item, ""), input);
        }
    }

    internal void Setup(M3Settings settings, IConfig tables)
    {
        s_settings.Value = settings;
        _enumMap.Clear();
        _enumMapReversed.Clear();

        foreach ((string _, BoosterConfig config) in tables.Get<BoosterConfig>() ?? new Dictionary<string, BoosterConfig>())
        {
            try
            {
                BoosterItem item = Enum.Parse<BoosterItem>(config.EnumName ?? "");
                _enumMap[config.Uid] = item;
                _enumMapReversed.TryAdd(item, config.Uid);
            }
            catch (ArgumentException exception)
            {
                QzvDebug.LogError(
                    LogCat.Match3,
                    $"Exception while parsing booster enum name for {config.Uid} {exception.Message} {exception.StackTrace}");
            }
        }
    }

    private static IPlayerInput CreateInput(BoosterItem item, Coords coords, SimplifiedDirections? direction) => item switch
    {
        BoosterItem.CreateLineBreaker => new PlayerInputItemCreateLineBreaker(coords, direction ?? DrawDirection()),
        BoosterItem.CreateBomb => new PlayerInputItemCreateBomb(coords),
        BoosterItem.CreateColorBomb => new PlayerInputItemCreateColorBomb(coords),
        BoosterItem.CreatePropeller => new PlayerInputItemCreatePropeller(coords),
        BoosterItem.CreateBombButler => new PlayerInputItemCreateBombButler(coords),
        BoosterItem.CreateColorBombButler => new PlayerInputItemCreateColorBombButler(coords),
        BoosterItem.CreateLineBreakerButler => new PlayerInputItemCreateLineBreakerButler(coords, direction ?? DrawDirection()),
        BoosterItem.CreatePropellerButler => new PlayerInputItemCreatePropellerButler(coords),
        _ => throw new ArgumentOutOfRangeException("boostItems", $"{item} boost can not be used as autoboost"),
    };

    private static SimplifiedDirections DrawDirection() =>
        RandomSystem.Next() > 0.5f ? SimplifiedDirections.Horizontal : SimplifiedDirections.Vertical;
}
