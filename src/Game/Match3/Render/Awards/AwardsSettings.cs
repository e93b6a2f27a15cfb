namespace Tilewind.Match3.Render.Awards;

/// <summary>How each award of the configuration sounds.</summary>
public sealed class AwardsSettings(params AwardInstance[] settings)
{
    public const string Name = "Settings/AwardsSettings";

    public AwardInstance? FindByUid(string uid) => Array.Find(settings, award => award.AwardUid == uid);
}
