/*
 * Builds the config that CollectionTutorialModel picks by Name: a shared title and four pairs of
 * icon and text id, which explain packs, tokens, wild cards and sets in that order.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Collection.Intro;

[DataAsset(Name)]
internal static class CollectionTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_Collection";

    public static GenericTutorialModalConfig Build() => new()
    {
        ContentPrefab = TutorialPages.Of(
            "COLLECTION_TITLE",
            ("icon_cardpack", "COLLECTION_TUTORIAL_PACKS"),
            ("icon_wildcardtoken", "COLLECTION_TUTORIAL_TOKENS"),
            ("icon_wildcard", "COLLECTION_TUTORIAL_WILD_CARD"),
            ("gift", "COLLECTION_TUTORIAL_SETS")),
    };
}
