namespace Engine.Clips;

/// <summary>An event at a point in a clip, with a text and numbers for the listener.</summary>
public sealed record ClipMark(float At, string Call, string Text = "", float Number = 0, int Count = 0);
