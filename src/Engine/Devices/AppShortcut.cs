namespace Engine.Devices;

/// <summary>An entry of the menu on the program's icon.</summary>
public sealed record AppShortcut(string Id, string Title, string Subtitle, int IconKind, string UserInfo);
