using Engine.Clips;
using Engine.Content;
using FBConfig;
using Tilewind.Content;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Quests;
using static Tilewind.DevTools.Testers.ConfigInspection;

namespace Tilewind.DevTools.Testers;

/// <summary>Loads the assets that rows name and reports those that are missing. Each name is tried once.</summary>
internal sealed class AssetChecks(ConfigInspection inspection, IAssetsManager assetsManager)
{
    private readonly HashSet<string> _checkedAssetNames = [];

    /// <summary>The loads that have been started and have not ended.</summary>
    public int PendingLoads { get; private set; }

    public IEnumerable<CheckStep> TestQuestConfigResources() => Check<QuestConfig>(nameof(QuestConfig), CheckQuest);

    public IEnumerable<CheckStep> TestLevelConfigResources() => Check<ProgressionLevelConfig>("LevelConfig", (row, table) =>
        (row.TrueFileNames() ?? []).Select(file =>
            Start<TextAsset>($"Levels/{Level.GetLevelFilePath(row)}/{file}", table, row.Uid, "FileName")));

    public IEnumerable<CheckStep> TestIAPStoreMarketItemConfigResources() =>
        Check<IAPStoreMarketItemConfig>(nameof(IAPStoreMarketItemConfig), (row, table) =>
            IsEmpty(row.Icon) ? [] : [Start<Sprite>(row.Icon, table, row.Uid, "Icon")]);

    public IEnumerable<CheckStep> TestIAPStoreVirtualItemPackConfig() =>
        Check<IAPStoreVirtualItemPackConfig>(nameof(IAPStoreVirtualItemPackConfig), (row, table) =>
            [Start<Sprite>(row.Icon, table, row.Uid, "Icon")]);

    public IEnumerable<CheckStep> TestOffersConfigResources() =>
        Check<OfferConfig>(nameof(OfferConfig), (row, table) => [Start<Sprite>(row.Thumbnail, table, row.Uid, "Thumbnail")]);

    public IEnumerable<CheckStep> TestBoosterConfigResources() =>
        Check<BoosterConfig>(nameof(BoosterConfig), (row, table) => [Start<Sprite>(row.Thumbnail, table, row.Uid, "Thumbnail")]);

    public IEnumerable<CheckStep> TestQuestObjectiveConfigResources(QuestChecks questChecks)
    {
        const string Table = nameof(QuestConfig);
        IDictionary<string, QuestConfig> quests = inspection.Table<QuestConfig>();
        float done = 0;
        foreach (QuestObjectiveConfigT objective in quests.SelectMany(static pair => pair.Value.UnPack().ObjectivesFb ?? []))
        {
            foreach ((_, DictStringStringT parameter) in questChecks.CheckActions(objective))
            {
                if (parameter.Key == "character")
                    yield return Start<SceneObject>(parameter.Value, Table, objective.Uid, parameter.Value);
                else if (parameter.Key == "anim")
                    yield return Start<Clip>(parameter.Value, Table, objective.Uid, parameter.Value);
            }

            inspection.ReportProgress(done++ / quests.Count, Table);
        }
    }

    private IEnumerable<CheckStep> CheckQuest(QuestConfig quest, string table)
    {
        if (!IsEmpty(quest.CharacterIcon))
            yield return Start<Sprite>(quest.CharacterIcon, table, quest.Uid, "CharacterIcon");

        foreach (QuestObjectiveConfigT objective in quest.UnPack().ObjectivesFb ?? [])
        {
            bool isVip = objective.ObjectiveCategory == nameof(ObjectiveConfigCategory.Vip);
            yield return isVip || objective.ObjectiveCategoryParameter == "Spine"
                ? Start<SceneObject>((isVip ? "Character" : "") + objective.Thumbnail, table, objective.Uid, "Thumbnail (Spine)")
                : Start<Sprite>(objective.Thumbnail, table, objective.Uid, "Thumbnail");
        }
    }

    private IEnumerable<CheckStep> Check<TRow>(string tableName, Func<TRow, string, IEnumerable<CheckStep>> startLoads)
    {
        Announce(tableName);
        IDictionary<string, TRow> table = inspection.Table<TRow>();
        float done = 0;
        foreach ((_, TRow row) in table)
        {
            foreach (CheckStep step in startLoads(row, tableName))
                yield return step;
            inspection.ReportProgress(done++ / table.Count, tableName);
        }
    }

    private CheckStep Start<TAsset>(string? assetName, string configName, string? entryUid, string? fieldName)
        where TAsset : class
    {
        string place = $"config {configName} entry {entryUid} field {fieldName}";
        if (IsEmpty(assetName))
            inspection.LogError($"Asset name is null for {place}");
        else if (_checkedAssetNames.Add(assetName))
            CheckIfAssetIsMissingAsync<TAsset>(assetName, place).Forget();
        return default;
    }

    private async Task CheckIfAssetIsMissingAsync<TAsset>(string assetName, string place)
        where TAsset : class
    {
        bool isFound = false;
        PendingLoads++;
        try
        {
            using IAssetLoaded<TAsset>? handle = await assetsManager.LoadAsync<TAsset>(assetName);
            isFound = handle?.Get() is not null;
        }
        finally
        {
            PendingLoads--;
            inspection.Forbid(!isFound, $"Asset {assetName} is not found for {place}");
        }
    }
}
