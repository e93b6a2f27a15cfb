/*
 * Builds the scene objects that the two competitions' packs supply: an animated figure, a victory
 * picture and a tutorial page, plus the settings both competitions share. Names joins each
 * competition id to each key with an underscore, and Build takes such a name apart again to choose
 * the builder, the sprites and the texts. The figure and the victory picture both go through
 * AddPilot, which adds the character and the component that dresses it for a league.
 */
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

/// <summary>The figures and pages that come with the packs of the two competitions.</summary>
[TemplateFamily]
internal static class CompetitionTemplates
{
    /// <summary>
    /// An id ends at the first underscore of a template name, so it must not contain one itself.
    /// </summary>
    public const string StarCup = "starcup";
    public const string HighRun = "highrun";

    /// <summary>The key of the figure that announces a change of league.</summary>
    public const string SuccessKey = "success";

    private const int StepCount = 4;
    private const int AvatarCount = 5;

    private static readonly string[] s_keys =
        [GameEventResKeys.MainAnimatedComposition, GameEventResKeys.VictoryPrefab, GameEventResKeys.InfoLayoutMain, SuccessKey];

    public static IReadOnlyList<string> Names { get; } =
        [.. from id in (string[])[StarCup, HighRun] from key in s_keys select $"{id}_{key}"];

    public static SceneObject Build(UiBuilder ui, string name)
    {
        // Splits at the first underscore only, so a key may hold more of them: "starcup_success"
        // gives "starcup" and "success", which falls through to the plain figure. A name without
        // an underscore yields one part, and reading parts[1] throws.
        string[] parts = name.Split('_', 2);
        return parts[1] switch
        {
            GameEventResKeys.InfoLayoutMain => BuildInfoLayout(ui, parts[0]),
            GameEventResKeys.VictoryPrefab => BuildVictory(ui, parts[0]),
            _ => BuildFigure(ui),
        };
    }

    public static GameEventSettings BuildSettings() => new()
    {
        MainCharacterNameLocalizationUid = "GE_LEAGUE_HOST_NAME",
        PromotionAnimationName = "Cheer",
        DemotionAnimationName = "Worry",
    };

    /// <summary>The figure fills its holder.</summary>
    private static SceneObject BuildFigure(UiBuilder ui)
    {
        SceneObject root = ui.Root("Figure");
        AddPilot(root, root, "Idle");
        return root;
    }

    private static SceneObject BuildVictory(UiBuilder ui, string id)
    {
        SceneObject root = ui.Root("Victory");
        ui.Rays(root, 860, new(0, 180));
        ui.Floating(root, "Prize", $"{id}_{GameEventResKeys.Icon}", 360, new(200, 250));
        AddPilot(root, ui.Object(root, "Pilot", new(520, 558), new(-150, 140)), "Cheer");
        ui.Sparkles(root, 380);
        root.Add<GameEventVictoryView>();
        return root;
    }

    /// <summary>
    /// The skeleton goes on place, but the applier goes on root, because GameEventVictoryView looks
    /// for an ILeagueViewApplier on its own object.
    /// </summary>
    private static void AddPilot(SceneObject root, SceneObject place, string clip)
    {
        var pilot = place.Add<SkeletonView>(figure =>
        {
            // Without a built-in content folder the rig is null.
            figure.Rig = BuiltInContent.Folder?.ReadRig("LeaguePilot");
            (figure.StartClip, figure.StartSkin, figure.CatchesPointer) = (clip, League.Silver.ToSkinName(), false);
        });
        root.Add<SkeletonLeagueViewApplier>(applier => applier._skeletonGraphic = pilot);
    }

    private static SceneObject BuildInfoLayout(UiBuilder ui, string id)
    {
        string texts = $"GAMEEVENT_{id.ToUpperInvariant()}";
        SceneObject page = ui.TutorialPage($"{texts}_NAME");
        SceneObject scoring = ui.TutorialStep(page, 0, StepCount, $"{texts}_INFO_SCORE").Picture;
        ui.Icon(scoring, "Score", $"{id}_{GameEventResKeys.ScoreIconOutline}", 170);

        SceneObject twist = ui.TutorialStep(page, 1, StepCount, $"{texts}_INFO_STREAK").Picture;
        ui.Icon(twist, "Icon", $"{id}_{GameEventResKeys.Icon}", 190);

        // This step needs the whole row, so the avatars go into the parent of the picture and not
        // into the picture itself.
        SceneObject places = ui.TutorialStep(page, 2, StepCount, "").Picture.Transform.Parent!.SceneObject;
        page.Add<CompetitionInfoLayout>(layout =>
        {
            for (int i = 0; i < AvatarCount; i++)
            {
                // The integer division makes the middle avatar number 2, so x runs -316, -158, 0,
                // 158, 316. An even AvatarCount would put the row off centre.
                float x = (i - (AvatarCount / 2)) * 158;
                layout._avatarImages.Add(ui.PlayerAvatar(places, "Avatar", 120, new(x, 14)));
                layout._placesTexts.Add(ui.Value(places, "Place", "", TextStyle.Small, new(150, 40), new(x, -74)));
            }
        });

        TextStyle amounts = TextStyle.Amount with { Size = 32 };
        SceneObject prize = ui.TutorialStep(page, 3, StepCount, "COMPETITION_INFO_PRIZES").Picture;
        page.Add<CompetitionInfoLayoutGenericInitializable>(
            rewards => rewards._fireLeagueTopRewards = [ui.Rewards(prize, "Prize", new(360, 200), new(-18, 0), 70, amounts)]);
        return page;
    }
}
