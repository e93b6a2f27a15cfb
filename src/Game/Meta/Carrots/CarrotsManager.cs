/*
 * Picks the teaser for the closest configured level ahead of a given one. Init collects the
 * configured carrots once, and GetCarrotsDataForLevel scans them on each call, using the levels
 * ordering manager to compare positions. Init must run first, because without it the list is empty
 * and no teaser is found.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;

namespace Tilewind.Meta.Carrots;

/// <summary>Finds the nearest upcoming feature to tease.</summary>
public sealed class CarrotsManager : ICarrotsManager
{
    private const string CarrotsLockUid = "carrots";

    private readonly List<CarrotConfig> _carrotConfigs = [];
    private ILevelsOrderingManager _levelsOrderingManager = null!;
    private ILockManager? _lockManager;

    public void Init(IContext context)
    {
        _levelsOrderingManager = context.Resolve<ILevelsOrderingManager>();
        // The lock manager is optional: without one, the teasers count as unlocked.
        _lockManager = context.Resolve<ILockManager>(allowNull: true);
        // Without configuration the list stays empty, and each lookup returns empty data.
        if (context.Resolve<IConfig>(allowNull: true) is not { } config)
            return;

        CarrotsConfig carrots = config.TryGetDefaultFromDictionary<CarrotsConfig>();
        for (int i = 0; i < carrots.CarrotsLength; i++)
        {
            if (carrots.Carrots(i) is { } carrot)
                _carrotConfigs.Add(carrot);
        }
    }

    public CarrotsData GetCarrotsDataForLevel(string? levelUid)
    {
        if (string.IsNullOrEmpty(levelUid) || _lockManager?.IsLocked(CarrotsLockUid, LockItemType.Other) == true)
            return default;

        CarrotConfig? nearest = null;
        int nearestDifference = int.MaxValue;
        foreach (CarrotConfig carrot in _carrotConfigs)
        {
            int difference = _levelsOrderingManager.GetLevelsDifference(carrot.LevelUid, levelUid);
            bool isAhead = _levelsOrderingManager.IsLevelAFurtherThanLevelB(carrot.LevelUid, levelUid, orEqual: false);
            // Only levels strictly ahead qualify. With differences of 12, 5 and 5 the first 5
            // wins, because an equal difference does not replace the one already found.
            if (!isAhead || difference <= 0 || difference >= nearestDifference)
                continue;

            nearest = carrot;
            nearestDifference = difference;
        }

        return nearest is { } found
            ? new CarrotsData(_levelsOrderingManager.GetLevelName(found.LevelUid), found.NameTextId, found.Prefab)
            : default;
    }
}
