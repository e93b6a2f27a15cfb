namespace Tilewind.Player.Login.Platforms;

/// <summary>The result of a call to a platform's client: a value or an error text.</summary>
public readonly record struct ClientResult<T>(T? Value, string? Error = null)
    where T : class;
