/*
 * Builds the body of the royale's intro modal, a picture beside the prize pool, and hands both
 * parts to the content component that fills them later.
 */
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

[DataAsset(Name)]
internal static class RoyaleEventIntroConfig
{
    /// <summary>
    /// RoyaleEventIntroModel returns this constant as its ConfigName.
    /// </summary>
    public const string Name = "GenericInfoModalConfig_RoyaleEventIntro";

    public static GenericInfoModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject root = ui.Root("RoyaleIntro", InfoPictures.Size);
        var content = root.Add<RoyaleEventIntroContent>();
        content._eventPictureRenderer = ui.EventPicture(root, "Picture");
        content._prizePoolSizeText = ui.PrizePool(root, new(200, 0));
        return new GenericInfoModalConfig { ContentPrefab = root, ButtonText = "GENERIC_START_BUTTON", ShowTimer = true };
    }
}
