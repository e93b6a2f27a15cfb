namespace Tilewind.Formats.Wire.Members;

/// <summary>Reads and writes one member of a message. Its field can occur any number of times.</summary>
public interface IMember<T>
{
    static abstract void Write(ProtoWriter writer, int number, T? value);

    /// <summary>Reads the occurrence that the reader stands at, and those of the same field that follow directly.</summary>
    static abstract T Read(ProtoReader reader, T? current);
}
