/*
 * Checks the rows of the store and the prize wheel against each other and writes no output. Run
 * reads all files first and gathers the row keys by the type of their row, so a reference is found
 * whichever of the files holds its target. The FindFaults methods give each fault as the end of a
 * sentence; Run puts the row's key before it and throws all mistakes together, so that one build
 * shows them all.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Store;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses a store with an unknown product, basket or template, and a prize wheel that can't be dealt.</summary>
public sealed class StoreStep(IReadOnlyCollection<string> rowFiles) : BuildStep
{
    private static readonly string[] s_tables =
    [
        nameof(IAPStoreCategoryConfig), nameof(GachaConfig), nameof(IAPStoreMarketItemConfig), nameof(IAPBasketConfig),
        nameof(BoosterConfig),
    ];

    public override string Name => "config-store";

    public override IReadOnlyCollection<string> Inputs => rowFiles;

    /// <summary>
    /// StoreSteps filters the row files with this. The file name without folder and extension must
    /// equal the name of a table, in the same case.
    /// </summary>
    public static bool Reads(string file) => s_tables.Contains(Path.GetFileNameWithoutExtension(file));

    public override void Run(StepOutput output)
    {
        List<RowFile> files = [.. rowFiles.Select(RowFile.Read)];
        // A lookup gives an empty sequence for a type without rows, so a missing table makes the
        // references to it unknown instead of throwing here.
        ILookup<Type, string> uids = files.SelectMany(static file => file.Rows)
            .ToLookup(static row => row.Value.GetType(), static row => row.Key);
        List<ContentException> mistakes =
        [
            .. from file in files
               from row in file.Rows
               from fault in FindFaults(row.Value, uids)
               select file.Mistake(row.Key, row.Key, $"The row {row.Key} {fault}"),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    /// <summary>
    /// Rows of the other tables are read for their keys alone and have no faults of their own.
    /// </summary>
    private static IEnumerable<string> FindFaults(object row, ILookup<Type, string> uids) => row switch
    {
        IAPStoreCategoryConfigT category => FindFaults(category.Items ?? [], uids),
        GachaConfigT wheel => FindFaults(wheel, uids),
        _ => [],
    };

    private static IEnumerable<string> FindFaults(List<IAPStoreItemConfigT> items, ILookup<Type, string> uids)
    {
        bool isInCarousel = false;
        foreach (IAPStoreItemConfigT item in items)
        {
            // Other items leave the flag as it is. Start, item, end clears it again, while start,
            // item leaves it set and is refused after the loop.
            if (item.ItemUid is StoreModalViewPresenter.StartCarouselUid or StoreModalViewPresenter.EndCarouselUid)
                isInCarousel = item.ItemUid == StoreModalViewPresenter.StartCarouselUid;

            // The end marker needs no template, but the start marker does.
            if (item.ItemUid != StoreModalViewPresenter.EndCarouselUid && !StoreItemTemplates.Entries.Contains(item.Prefab))
                yield return $"shows '{item.ItemUid}' with the unknown template '{item.Prefab}'";

            if ((StoreItemType)item.Type == StoreItemType.Market
                && !uids[typeof(IAPStoreMarketItemConfigT)].Contains(item.ItemUid))
                yield return $"sells the unknown product '{item.ItemUid}'";

            if (item.Prefab == BasketCardTemplate.Name && !uids[typeof(IAPBasketConfigT)].Contains(item.ItemUid))
                yield return $"sells the unknown basket '{item.ItemUid}'";
        }

        if (isInCarousel)
            yield return "starts a carousel that never ends";
    }

    private static IEnumerable<string> FindFaults(GachaConfigT wheel, ILookup<Type, string> uids)
    {
        List<PrizeProbability> table = PrizeProbability.ReadTable(wheel);
        if (table.Count < GachaManager.SlotCount)
            yield return $"has {table.Count} prizes for {GachaManager.SlotCount} slots";

        // TrueForAll also holds for an empty table, so a wheel without prizes is refused here too.
        // Weights of 0, 0, 5 pass; 0, 0, 0 and -1, 5 do not.
        if (table.Exists(static entry => entry.WinWeight < 0) || table.TrueForAll(static entry => entry.WinWeight == 0))
            yield return "needs weights of at least 0, and one above";

        // The pattern fails on a missing price and a missing list of currencies as well as on an
        // empty one.
        if (wheel.Uid == GachaManager.OutOfMovesUid && wheel.SpinPriceFb is not { Currencies.Count: > 0 })
            yield return "has no price for a spin";

        foreach (string fault in table.Select(entry => FindFault(entry, uids)).OfType<string>())
            yield return fault;
    }

    /// <summary>
    /// Null means no fault. The order of the arms matters: a known product or booster falls through
    /// its own arm to the check of the range. That pattern looks at the last two numbers, so [1, 3]
    /// and [3, 3] pass, while [0, 3], [3, 1], a single number and a missing range are refused.
    /// </summary>
    private static string? FindFault(PrizeProbability entry, ILookup<Type, string> uids) => entry switch
    {
        { Type: GachaPrizeType.Life or GachaPrizeType.NoPrize } => null,
        { Type: GachaPrizeType.Premium } => "has a premium prize, which gives nothing",
        { Type: GachaPrizeType.Other } when !uids[typeof(IAPStoreMarketItemConfigT)].Contains(entry.ExtraUid) =>
            $"gives away the unknown product '{entry.ExtraUid}'",
        { Type: GachaPrizeType.Booster, TypeData: not PrizeProbability.AnyBooster }
            when !uids[typeof(BoosterConfigT)].Contains(entry.TypeData) => $"gives the unknown booster '{entry.TypeData}'",
        { Range: [.., > 0 and var least, var most] } when least <= most => null,
        _ => $"has a prize of the type {entry.Type} without a range of amounts",
    };
}
