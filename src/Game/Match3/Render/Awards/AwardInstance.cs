namespace Tilewind.Match3.Render.Awards;

/// <summary>What is heard, and for a victory read, when the player earns an award.</summary>
public sealed record AwardInstance(string AwardUid, string LocalizedTextId, string SoundId, string SecondarySoundId);
