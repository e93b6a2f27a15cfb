using Tilewind.App.Platform;

namespace Tilewind.App.Crashes;

/// <summary>Identifies the player in a crash report.</summary>
/// <param name="UserId">The mark of the user id; see <see cref="MultiDevice.Mark"/>.</param>
/// <param name="Level">The highest level that was passed.</param>
/// <param name="ProfileId">The id of the profile at the backend.</param>
public sealed record ErrorReportingUserMainProperties(string UserId, string Level, string ProfileId)
{
    public Dictionary<string, object> GetPropertiesDictionary() => new() { ["level"] = Level, ["profileId"] = ProfileId };
}
