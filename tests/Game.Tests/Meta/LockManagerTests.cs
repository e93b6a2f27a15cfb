/*
 * Checks when LockManager holds a thing locked and which config row it names as the reason. The
 * rows in s_rows cover several condition types, and Create wires a real manager with real
 * condition evaluation around them, faking just the location manager. Each case asks for the lock
 * and the reason separately, as the two do not always go together.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Tests.Ui.Localization;

namespace Tilewind.Tests.Meta;

public sealed class LockManagerTests
{
    /// <summary>
    /// A uid is made of item type, condition type and thing, such as booster, match3level and
    /// shovel. Several rows may concern one thing, as with daily_tasks and hotel.
    /// </summary>
    private static readonly LockItemConfigT[] s_rows =
    [
        new() { Uid = "booster_match3level_shovel", ItemType = "Booster", ConditionType = "Match3Level", Args = ["level20"] },
        new() { Uid = "other_poi_daily_tasks", ItemType = "Other", ConditionType = "POI" },
        new() { Uid = "other_predicate_daily_tasks", ItemType = "Other", ConditionType = "Predicate", Args = ["1 > 2"] },
        new() { Uid = "other_building_hotel", ItemType = "Other", ConditionType = "Building" },
        new() { Uid = "other_location_hotel", ItemType = "Other", ConditionType = "Location" },
        new() { Uid = "booster_location_wind", ItemType = "booster", ConditionType = "Location" },
    ];

    /// <summary>
    /// The shovel opens once its level has stage 1, and as another item type it has no row at all.
    /// The predicate 1 &gt; 2 keeps daily_tasks locked at any stage and is the reason given, not
    /// the POI row before it. The hotel is open, yet its location row is still returned. The wind
    /// row spells its type in lower case and is not found.
    /// </summary>
    [Theory]
    [InlineData("shovel", LockItemType.Booster, 0, true, "booster_match3level_shovel")]
    [InlineData("shovel", LockItemType.Booster, 1, false, "")]
    [InlineData("shovel", LockItemType.Other, 0, false, "")]
    [InlineData("daily_tasks", LockItemType.Other, 1, true, "other_predicate_daily_tasks")]
    [InlineData("hotel", LockItemType.Other, 0, false, "other_location_hotel")]
    [InlineData("wind", LockItemType.Booster, 0, false, "")]
    [InlineData("", LockItemType.Other, 0, false, "")]
    public void One_condition_that_holds_opens_a_thing(string uid, LockItemType itemType, int stage, bool isLocked, string reason)
    {
        using var stageOfTest = new TestStage();
        LockManager locks = Create(stage);
        Assert.Equal(isLocked, locks.IsLocked(uid, itemType));
        Assert.Equal(reason, locks.GetLockReasonFor(uid, itemType).Uid);
        Assert.Empty(stageOfTest.Errors);
    }

    /// <summary>
    /// The one stage number answers for any level asked about, so 0 means nothing was won and 1
    /// opens the shovel's level20.
    /// </summary>
    private static LockManager Create(int stageOfEveryLevel)
    {
        var config = ConfigTables.Of(ConfigTables.Table<LockItemConfig, LockItemConfigT>(s_rows));
        var texts = new LockReasonTextManager(new PlainTexts(), config, new LevelsOrderingManager());
        var conditions = new LockEvaluationManager(new LuaManager(), StandIn.For<ILocationManager>(stageOfEveryLevel));
        return new LockManager(config, conditions, texts);
    }
}
