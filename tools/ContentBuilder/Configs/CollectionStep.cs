/*
 * Checks the collection's settings, sets and cards against each other and against the drawings,
 * and writes no output. Run first reads sets and cards, since each is needed to judge the other: a
 * set must know whether it has cards, a card whether its set exists. The FindFaults overloads
 * yield the ends of sentences, and Check turns them into exceptions that point at the row. All
 * faults are gathered before anything is thrown, so one build shows them together.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses a collection that a player could not see or complete.</summary>
/// <param name="settingsFile">The prices in tokens.</param>
/// <param name="setsFile">The rows of the sets.</param>
/// <param name="cardsFile">The rows of their cards.</param>
/// <param name="pictureFiles">All drawings, each in the folder of its atlas.</param>
public sealed class CollectionStep(
    string settingsFile, string setsFile, string cardsFile, IReadOnlyCollection<string> pictureFiles)
    : BuildStep
{
    /// <summary>
    /// The rarities for which the settings must name a token value.
    /// </summary>
    private static readonly CollectionCardRarity[] s_drawnRarities = [CollectionCardRarity.Common, CollectionCardRarity.Rare];

    public override string Name => "config-collection";

    public override IReadOnlyCollection<string> Inputs => [settingsFile, setsFile, cardsFile, .. pictureFiles];

    public override void Run(StepOutput output)
    {
        RowFile sets = RowFile.Read(setsFile);
        RowFile cards = RowFile.Read(cardsFile);
        HashSet<string?> filledSets = [.. cards.Rows.Values.Cast<CollectionCardsConfigT>().Select(static card => card.SetUid)];
        List<ContentException> mistakes =
        [
            .. Check<CollectionConfigT>(RowFile.Read(settingsFile), FindFaults),
            .. Check<CollectionSetConfigT>(sets, set => FindFaults(set, filledSets.Contains(set.Uid))),
            .. Check<CollectionCardsConfigT>(cards, card => FindFaults(card, sets.Rows.ContainsKey(card.SetUid ?? ""))),
        ];
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    /// <summary>
    /// Each row's value is cast to TRow, so the file must hold rows of that type only.
    /// </summary>
    private static IEnumerable<ContentException> Check<TRow>(RowFile file, Func<TRow, IEnumerable<string>> findFaults) =>
        from row in file.Rows
        from fault in findFaults((TRow)row.Value)
        select file.Mistake(row.Key, row.Key, $"The row {row.Key} {fault}");

    private static IEnumerable<string> FindFaults(CollectionConfigT settings)
    {
        if (settings.TokensPerWildCard < 1)
            yield return "asks less than one token for a wild card";

        foreach (CollectionCardRarity rarity in s_drawnRarities)
        {
            // Comparing with true makes a missing list count as a fault too.
            if (settings.TokenByRarity?.Exists(tokens => tokens.Key == (int)rarity && tokens.Value > 0) != true)
                yield return $"gives no tokens for a duplicate of the rarity {rarity}";
        }
    }

    private IEnumerable<string> FindFaults(CollectionSetConfigT set, bool hasCards)
    {
        // A set without cards may still lack its level, so it can be prepared ahead of its cards.
        if (hasCards && string.IsNullOrEmpty(set.UnlockLevel))
            yield return "has no unlock level";

        if (!HasPicture("set_SpriteAtlas", set.SpriteName))
            yield return $"lacks its picture '{set.SpriteName}'";
    }

    private IEnumerable<string> FindFaults(CollectionCardsConfigT card, bool isSetKnown)
    {
        // The atlas is named after the set, so the picture is only looked for once the set is
        // known.
        if (!isSetKnown)
            yield return $"belongs to the unknown set '{card.SetUid}'";
        else if (!HasPicture($"{card.SetUid}_cards", card.SpriteName))
            yield return $"lacks its picture '{card.SpriteName}'";
    }

    /// <summary>
    /// Compares the end of the path, folder included and case-sensitive: set "spring" with sprite
    /// "tulip" needs a file that ends in "spring_cards/tulip.svg", with the platform's separator.
    /// </summary>
    private bool HasPicture(string atlas, string? name) =>
        pictureFiles.Any(file => file.EndsWith(Path.Combine(atlas, $"{name}.svg"), StringComparison.Ordinal));
}
