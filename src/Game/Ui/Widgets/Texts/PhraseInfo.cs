namespace Tilewind.Ui.Widgets.Texts;

/// <summary>One subtitle line.</summary>
/// <param name="PhraseLocalizedUid">The text id.</param>
/// <param name="TimeSinceBeginning">Seconds from the start of the sequence until the line shows.</param>
/// <param name="Duration">Seconds for which the line stays.</param>
public sealed record PhraseInfo(string PhraseLocalizedUid, float TimeSinceBeginning, float Duration);
