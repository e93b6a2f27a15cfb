namespace Tilewind.LocalServer.Storage;

/// <summary>Names a piece of state. The name is stored, so it never changes.</summary>
/// <typeparam name="T">A class whose public properties are written as JSON.</typeparam>
public sealed record StateKey<T>(string Name)
    where T : class, new();
