namespace Tilewind.Match3.Render.Awards;

/// <summary>The sound, and for a victory the text, of an award.</summary>
public sealed record AwardInstance(string AwardUid, string LocalizedTextId, string SoundId, string SecondarySoundId);
