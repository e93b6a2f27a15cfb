/*
 * Describes the win-streak intro as a generic info modal whose content is an SdbIntroContent.
 * SdbIntroModel refers to it by Name, the same constant that labels the asset.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.DiscoBalls;

[DataAsset(Name)]
internal static class SdbIntroConfig
{
    public const string Name = "GenericInfoModalConfig_SuperDiscoIntro";

    public static GenericInfoModalConfig Build() => new()
    {
        TitleText = "WIN_STREAK_TITLE",
        DescriptionText = "SDB_INTRO_DESCRIPTION",
        ButtonText = "GENERIC_MODAL_CONTINUE",
        ShowInfoButton = true,
        ContentPrefab = StreakPictures.Intro<SdbIntroContent>(StreakPictures.SuperPinwheel),
    };
}
