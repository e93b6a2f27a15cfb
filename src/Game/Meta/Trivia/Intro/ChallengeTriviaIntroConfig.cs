/*
 * Describes the intro of the challenges as a generic info modal, with ChallengeTriviaIntroContent
 * as its picture. ChallengeTriviaIntroModel names this config through the Name constant, which is
 * also its data asset key.
 */
using Tilewind.Meta.DiscoBalls;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Trivia.Intro;

[DataAsset(Name)]
internal static class ChallengeTriviaIntroConfig
{
    public const string Name = "GenericInfoModalConfig_ChallengeTriviaIntro";

    public static GenericInfoModalConfig Build() => new()
    {
        TitleText = "CHALLENGE_TRIVIA_TITLE",
        DescriptionText = "CHALLENGE_TRIVIA_INTRO_DESCRIPTION",
        ButtonText = "GENERIC_MODAL_CONTINUE",
        ShowInfoButton = true,
        ContentPrefab = StreakPictures.Intro<ChallengeTriviaIntroContent>("challenge-globe"),
    };
}
