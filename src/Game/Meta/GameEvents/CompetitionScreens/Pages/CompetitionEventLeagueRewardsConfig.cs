/*
 * Builds the page of league prizes: a row per league, then a hidden card for each of the top
 * places. The parts go into the lists of CompetitionEventLeagueRewardsContent, which later fills
 * them for a given event. Those lists are read by position, so the order in which parts are added
 * here matters.
 */
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

[DataAsset(Name)]
internal static class CompetitionEventLeagueRewardsConfig
{
    public const string Name = "GenericTutorialModalConfig_CompetitionEventLeagueRewards";

    private const int TopPlaceCount = 3;
    private const float RowHeight = 270;

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage("COMPETITION_PRIZES_TITLE");
        var content = page.Add<CompetitionEventLeagueRewardsContent>();
        ui.Paragraph(page, "Lead", "COMPETITION_PRIZES_LEAD", TextStyle.Lead, new(820, 110), new(0, 530));

        // The highest league stands on top.
        foreach (League league in Enum.GetValues<League>())
        {
            // The enum value sets the height: value 0 stands at y -280 and value 1 at 18, which is
            // 270 + 28 higher.
            SceneObject row =
                ui.Recess(page, $"{league}", new(832, RowHeight), new(0, -280 + ((int)league * (RowHeight + 28)))).SceneObject;
            // Setup finds this icon by the league's number, so icons must be added in enum order,
            // with values that run from 0 without gaps.
            content._leagueIcons.Add(ui.EventIcon(row, "Badge", 210, new(-292, 0)));
            ui.Label(row, "Name", league.ToNameLoc(), TeamLook.Title with { Size = 44 }, new(560, 60), new(110, 88));
            content._leagueTopRewards.Add(ui.Rewards(row, "Prize", new(590, 164), new(110, -32), iconSize: 114));
        }

        for (int i = 0; i < TopPlaceCount; i++)
            content._top3Places.Add(LeagueTopRewardItem.Build(ui, page, new((i - 1) * 280, 530)));

        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
