/*
 * Runs the chosen sequence of checks over a loaded configuration and hands the verdict to the done
 * callback. SetupAndStart builds the shared inspection, then either drains the steps within the
 * call or walks them one a frame in a routine while assets load. The chained steps are lazy, so
 * enumerating them is what makes the rules run. Both ways end in Finish, which reports first and
 * destroys the scene object afterwards.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content.Assets;
using Tilewind.Content.Bundles;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Testers;

/// <summary>One run of the <see cref="ConfigTester"/>. It destroys its scene object after the done callback.</summary>
public sealed class ConfigTesterBehaviour : QzvComponent, ICoroutineExecutor
{
    /// <summary>
    /// Counted from the end of the last step, not from the start of the run, so a long walk does
    /// not eat into it.
    /// </summary>
    private const float LoadWaitSeconds = 60;

    private Action<bool>? _doneCallback;
    private Action<float, string>? _progressCallback;
    private ConfigInspection _inspection = null!;

    /// <summary>The quests that need no location, reward or objectives, and whose objectives need no actions.</summary>
    public List<string> Exceptions { get; } = ["elder_achievement", "travel_badge"];

    public void SetupAndStart(
        IConfig config, Action<bool>? doneCallback, Action<float, string>? progressCallback, ConfigTester.TestType type)
    {
        _doneCallback = doneCallback;
        _progressCallback = progressCallback;
        // The lambda reads the field at each report instead of capturing the parameter, so
        // clearing the field on destruction silences the progress too.
        _inspection = new ConfigInspection(
            config, CreateLocalization(config), (share, table) => _progressCallback?.Invoke(share, table));

        switch (type)
        {
            case ConfigTester.TestType.Asynchronous:
                StartWithAssets(config, TestResourcesRoutine);
                break;
            case ConfigTester.TestType.Remaining:
                StartWithAssets(config, TestRemainingRoutine);
                break;
            case ConfigTester.TestType.Synchronous:
                // Here the done callback runs before SetupAndStart returns.
                RunAtOnce(TestConfigsRoutine());
                break;
            case ConfigTester.TestType.Videos:
                // With no steps the run goes straight to Finish, and the verdict is the
                // inspection's starting value, true.
                RunAtOnce([]);
                break;
        }
    }

    /// <summary>
    /// The localization manager gets this component as its executor, so a routine it starts through
    /// it runs on this component.
    /// </summary>
    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => routine?.Stop();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _doneCallback = null;
        _progressCallback = null;
    }

    /// <summary>
    /// Concat turns to the next sequence only when the former is exhausted, so the tables are
    /// worked through in this order.
    /// </summary>
    private static IEnumerable<CheckStep> TestResourcesRoutine(AssetChecks assets) => assets.TestQuestConfigResources()
        .Concat(assets.TestLevelConfigResources())
        .Concat(assets.TestIAPStoreMarketItemConfigResources())
        .Concat(assets.TestIAPStoreVirtualItemPackConfig())
        .Concat(assets.TestOffersConfigResources());

    /// <summary>
    /// Only builds the chain. The level, quest, booster and lock rules start when the caller
    /// enumerates it.
    /// </summary>
    private IEnumerable<CheckStep> TestConfigsRoutine()
    {
        var levels = new LevelChecks(_inspection);
        var store = new StoreChecks(_inspection);
        return levels.TestLevelConfig()
            .Concat(new QuestChecks(_inspection, Exceptions).TestQuestConfig())
            .Concat(store.TestIAPStoreMarketItemConfig())
            .Concat(store.TestIAPStoreCategoryConfig())
            .Concat(store.TestIAPStoreVirtualItemPackConfig())
            .Concat(store.TestOffersConfig())
            .Concat(levels.TestBoosterConfig())
            .Concat(levels.TestLockItemConfig());
    }

    private IEnumerable<CheckStep> TestRemainingRoutine(AssetChecks assets)
    {
        // The asset check of objectives gets this same instance, and with it the same list of
        // exempt quests.
        var quests = new QuestChecks(_inspection, Exceptions);
        return new StoreChecks(_inspection).TestGachaConfig()
            .Concat(quests.TestQuestObjectiveConfig())
            .Concat(assets.TestBoosterConfigResources())
            .Concat(assets.TestQuestObjectiveConfigResources(quests));
    }

    // A new manager makes itself the game's, so the former one is put back.
    private LocalizationManager CreateLocalization(IConfig config)
    {
        // Must be read before the constructor below replaces it. If it is null, the new manager
        // stays current.
        LocalizationManager? former = LocalizationManager.Current;
        var localization = new LocalizationManager(this);
        localization.SetConfig(config, updatedConfigs: null);
        former?.MakeCurrent();
        return localization;
    }

    private void RunAtOnce(IEnumerable<CheckStep> steps)
    {
        using IEnumerator<CheckStep> walk = steps.GetEnumerator();
        // The body is empty because MoveNext itself applies the rules of the next row.
        while (walk.MoveNext())
            continue;
        Finish();
    }

    /// <summary>
    /// Takes a function rather than a finished sequence, because the steps need the AssetChecks
    /// that is only built here from the configuration under test.
    /// </summary>
    private void StartWithAssets(IConfig config, Func<AssetChecks, IEnumerable<CheckStep>> sequence)
    {
        AssetBundleConfig stack = AssetsManagerFactory.CreateStandardAssetsManager(config, new MessageDispatcher());
        var assets = new AssetChecks(_inspection, stack.AssetsManager);
        StartRoutine(RunByFrames(sequence(assets), assets, stack.PriorityLoader));
    }

    private IEnumerator RunByFrames(IEnumerable<CheckStep> steps, AssetChecks assets, PriorityLoader loader)
    {
        // Puts the first step off to a later frame, so SetupAndStart returns before the walk
        // begins.
        yield return null;
        foreach (CheckStep _ in steps)
        {
            // The loader is ticked by hand once a frame, right after the step, so loads go on
            // during the walk.
            loader.Tick();
            yield return null;
        }

        // If the last step ends at 200 seconds, for instance, the loads still under way have until
        // 260.
        double deadline = FrameTime.UnscaledNow + LoadWaitSeconds;
        while (assets.PendingLoads > 0 && FrameTime.UnscaledNow < deadline)
        {
            loader.Tick();
            yield return null;
        }

        // The loop above ends either way, by completion or by timeout, so the count is looked at
        // again. This has to come before Finish, which reads the verdict.
        if (assets.PendingLoads > 0)
            _inspection.LogError($"{assets.PendingLoads} assets did not load within {LoadWaitSeconds} seconds");
        Finish();
    }

    private void Finish()
    {
        // The callback must come before the destruction, since OnDestroyed clears the field and
        // the verdict would then reach nobody.
        _doneCallback?.Invoke(_inspection.Success);
        SceneObject.DestroyNow();
    }
}
