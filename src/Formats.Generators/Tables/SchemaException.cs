namespace Tilewind.Formats.Generators.Tables;

/// <summary>A schema file that cannot be understood. The message completes the sentence for its author.</summary>
internal sealed class SchemaException(Place place, string message) : Exception(message)
{
    public Place Place { get; } = place;
}
