namespace Tilewind.App.Crashes;

/// <summary>Whom a report is about.</summary>
public sealed record ErrorReportingUserMainProperties(string UserId, string Level, string ProfileId)
{
    public Dictionary<string, object> GetPropertiesDictionary() => new() { ["level"] = Level, ["profileId"] = ProfileId };
}
