using FBConfig;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Lists the missing cards set by set, of which the player chooses one.</summary>
public interface IWildCardUseModalViewPresenter : IWildCardModalViewPresenter
{
    /// <summary>Raised with the uid of every tapped card.</summary>
    event Action<string>? OnCardItemPressed;

    /// <summary>Completes when all cards have their pictures.</summary>
    Task SetupAsync(IReadOnlyDictionary<CollectionSetConfigT, List<CollectionCardsConfig>> lockedCards);
}
