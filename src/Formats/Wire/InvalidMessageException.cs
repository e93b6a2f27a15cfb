namespace Tilewind.Formats.Wire;

/// <summary>Bytes that are no message of the expected type. Damaged data ends in this exception and in no other.</summary>
public sealed class InvalidMessageException(string message, Exception? cause = null) : IOException(message, cause);
