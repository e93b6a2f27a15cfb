/*
 * Answers the avatar script with a crowd picked from the computer players by the caller's
 * "leaderboardIdSource", each reduced to id, name, picture and summary; it stores nothing and
 * looks up no human accounts.
 */
namespace Tilewind.LocalServer.Features;

/// <summary>Supplies the pictures of a crowd of other players.</summary>
public sealed class Avatars : ServerFeature
{
    private const int CrowdSize = 100;

    protected internal override void Register(Routes routes) => routes.Script("/avatars/FetchUserAvatars", call => new
    {
        userExportDataList = World.Population.Pick(call.Text("leaderboardIdSource"), CrowdSize)
            .Select(player => player.Describe(World.Now, World.Tables.MainLevelCount))
            .Select(static player => new
            {
                userId = player.Id,
                userName = player.Name,
                pictureUrl = player.Avatar,
                summaryFriendData = player.Summary,
            }),
    });
}
