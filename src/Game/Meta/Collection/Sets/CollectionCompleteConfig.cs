/*
 * Builds the page shown when a set is complete: a title, a three by three grid of cards and the
 * reward below. CollectionCompleteContent keeps the items and fills them later.
 */
using System.Numerics;
using Tilewind.Meta.Collection.Cards;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Collection.Sets;

[DataAsset(Name)]
internal static class CollectionCompleteConfig
{
    public const string Name = "GenericTutorialModalConfig_CollectionComplete";

    private const int Side = 3;

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage("COLLECTION_SET_COMPLETE");
        CollectionCompleteContent content = page.Add<CollectionCompleteContent>();
        for (int i = 0; i < Side * Side; i++)
        {
            // Fills row by row from the top left: index 0 lies at (-250, 460), index 8 at (250,
            // -124). Cards are later paired with items in this order.
            SceneObject card = ui.Object(page, "Card", CardTemplates.Size, new(((i % Side) - 1) * 250, 460 - (i / Side * 292)));
            card.Transform.LocalScale = new Vector3(0.82f);
            content._cards.Add(ui.RewardCard(card));
        }

        content._reward = ui.SetReward(page, 160, new(0, -372));
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
