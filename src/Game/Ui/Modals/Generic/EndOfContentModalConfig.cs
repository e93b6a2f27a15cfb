/*
 * Supplies, under the asset name that EndOfContentModel asks for, its picture and text ids; the
 * button keeps the default GENERIC_OK.
 */
namespace Tilewind.Ui.Modals.Generic;

[DataAsset(Name)]
internal static class EndOfContentModalConfig
{
    public const string Name = "GenericInfoModalConfig_EndOfContent";

    public static GenericInfoModalConfig Build() => new()
    {
        TitleText = "ALL_LEVELS_WON_TITLE",
        DescriptionText = "ALL_LEVELS_WON_MESSAGE",
        ContentPrefab = InfoPictures.Of("map", left: "guide-win", right: "mate"),
    };
}
