/*
 * Fills the completed-set page with face-up cards and then with the reward, after its items have
 * received the resource manager from the context.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Ui;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>The page of <see cref="CollectionCompleteModel"/>.</summary>
public sealed class CollectionCompleteContent : ContextedUiBehaviour
{
    [Authored]
    internal GenericRewardComponent _reward = null!;

    [Authored]
    internal List<CardRewardItem> _cards = [];

    public async Task SetupAsync(IEnumerable<CollectionCardsConfig> cards, IReadOnlyList<DictStringIntT> rewards)
    {
        LazyInit();
        // Zip stops at the shorter side, so cards beyond the prepared items are left out.
        foreach ((CardRewardItem item, CollectionCardsConfig card) in _cards.Zip(cards))
            await item.SetCardAsync(card, isFace: true);

        // The page may be gone once the pictures have been awaited, hence the check.
        _reward.OrNull()?.Setup(rewards);
    }

    protected override void InitWithContextInternal(IContext context) =>
        _cards.ForEach(card => card.Init(context.Resolve<ICollectionResourceManager>()));
}
