using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Collection.Intro;

[DataAsset(Name)]
internal static class CollectionIntroConfig
{
    public const string Name = "GenericInfoModalConfig_CollectionIntro";

    public static GenericInfoModalConfig Build() => new()
    {
        TitleText = "COLLECTION_TITLE",
        DescriptionText = "COLLECTION_INTRO_TEXT",
        ButtonText = "COLLECTION_INTRO_BUTTON",
        ContentPrefab = InfoPictures.Of("icon_cardpack", left: "guide-win", right: "mate"),
    };
}
