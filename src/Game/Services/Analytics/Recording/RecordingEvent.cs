namespace Tilewind.Services.Analytics.Recording;

/// <summary>A mark in a recording of the screen.</summary>
/// <param name="Properties">A JSON object, or empty.</param>
public sealed record RecordingEvent(string Name, string Properties);
