namespace Tilewind.Core.Files;

public interface IFileStorage
{
    void SaveConfigBytes(string filename, byte[]? bytes);

    /// <summary>Writes on a worker and returns at once; a failure is only reported.</summary>
    void SaveConfigBytesAsync(string filename, byte[]? bytes);
}
