namespace Tilewind.Meta.Social.Inbox;

/// <summary>The text ids of one modal of the <see cref="InfoModalFactory"/>.</summary>
public sealed record InfoModalData(string TitleLocalizationUid, string MessageLocalizationUid);
