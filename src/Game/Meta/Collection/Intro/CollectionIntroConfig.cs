/*
 * Builds the config of the collection's intro pop-up: three text ids and a picture of a card pack
 * with an idling figure beside it. CollectionIntroModel picks the config by Name.
 */
using Engine.Clips;
using Tilewind.Content;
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
        ContentPrefab = BuildPicture(new UiBuilder()),
    };

    private static SceneObject BuildPicture(UiBuilder ui)
    {
        SceneObject stage = InfoPictures.Of("icon_cardpack", left: "guide-win");
        SkeletonView mate = ui.Object(stage, "Mate", new(235, 220), new(270, -70)).Add<SkeletonView>(static figure =>
            (figure.Rig, figure.StartClip, figure.CatchesPointer) = (BuiltInContent.Folder?.ReadRig("Mate"), "idle", false));
        // The content component is handed the figure because it clears the clips and the rig when
        // the picture is destroyed.
        stage.Add<CollectionIntroContent>(content => content._introAnim = mate);
        return stage;
    }
}
