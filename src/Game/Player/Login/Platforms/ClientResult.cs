namespace Tilewind.Player.Login.Platforms;

/// <summary>What a platform's client answers: a value, or the text of an error.</summary>
public readonly record struct ClientResult<T>(T? Value, string? Error = null)
    where T : class;
