/*
 * Builds the object tree of the pack reveal and wires its parts into
 * CardsRewardScreenViewPresenter and CardsRewardWidget, which both sit on the root and do the
 * animating.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Collection.Packs;

[Template("CardsRewardScreen")]
internal static class CardsRewardScreenTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        CardsRewardScreenViewPresenter view = root.Add<CardsRewardScreenViewPresenter>();
        view._scrimView = ui.Scrim(root, new(0, 50));
        view._title = ui.Banner(root, "COLLECTION_YOUR_CARDS", 740);
        CardsRewardWidget widget = view._cardsRewardWidget = root.Add<CardsRewardWidget>();
        // The outer object carries the offset, so the pack rests at local position zero, which is
        // where ResetView puts it back.
        SceneObject pack = ui.Object(ui.Object(root, "PackPlace", Vector2.Zero, new(0, -700)), "Pack", Vector2.Zero);
        // The pack starts invisible; StartCardsAnimation pops it up.
        pack.Transform.LocalScale = Vector3.Zero;
        ui.Icon(pack, "Icon", "icon_cardpack", 280);
        widget._collectionIcon = pack.Transform;
        widget._rewardCountText = ui.Value(pack, "Count", "", TextStyle.Counter with { Size = 72 }, new(180, 90), new(130, -90));
        widget._rewardsHolder = ui.Object(root, "Cards", Vector2.Zero, new(0, 50)).Transform;
        (view.CloseButton, view._tapToContinueLabel) = ui.TapAnywhere(root);
        return root;
    }
}
