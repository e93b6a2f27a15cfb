namespace Tilewind.Formats.Tables;

/// <summary>A signed web token as a sign-in service hands it out.</summary>
public sealed record JWT(string Text);
