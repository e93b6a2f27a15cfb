namespace Tilewind.DevTools.Proofreading;

/// <summary>A text of the game, with the English strings that fill its placeholders by their numbers.</summary>
internal sealed record Phrase(string Id, Dictionary<string, string> Arguments);
