namespace Tilewind.App.Crashes;

/// <summary>Identifies the player in a crash report.</summary>
public sealed record ErrorReportingUserMainProperties(string UserId, string Level, string ProfileId)
{
    public Dictionary<string, object> GetPropertiesDictionary() => new() { ["level"] = Level, ["profileId"] = ProfileId };
}
