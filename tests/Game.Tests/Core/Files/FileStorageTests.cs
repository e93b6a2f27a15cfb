/*
 * Saves files through FileStorage into a temporary folder and reads the folder back. The test
 * framework makes a new instance for each test case, so each has its own folder, and Dispose
 * deletes it with its content.
 */
using Engine.Testing;
using Tilewind.Core.Files;

namespace Tilewind.Tests.Core.Files;

public sealed class FileStorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("storage").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Replaces_files_and_leaves_nothing_else()
    {
        using TestStage stage = new();
        FileStorage storage = new(_folder);
        storage.SaveConfigBytes("a.fb", [1, 2, 3]);
        storage.SaveConfigBytes("a.fb", [4]);
        // Saving no bytes leaves the stored file as it was, so [4] is still there below.
        storage.SaveConfigBytes("a.fb", []);
        storage.SaveConfigBytesAsync("b.fb", [5]);
        stage.Step();

        Assert.Equal([4], File.ReadAllBytes(Path.Combine(_folder, "a.fb")));
        // The full listing would also show a temporary file left behind by a save.
        Assert.Equal(["a.fb", "b.fb"], Directory.GetFiles(_folder).Select(Path.GetFileName).Order());
    }

    /// <summary>
    /// One name climbs up, the other is rooted; Path.Combine would drop the folder for a rooted
    /// one.
    /// </summary>
    [Theory]
    [InlineData("../a.fb")]
    [InlineData("/tmp/a.fb")]
    public void Names_cannot_lead_out_of_the_folder(string name) =>
        Assert.Throws<ArgumentException>(() => new FileStorage(_folder).SaveConfigBytes(name, [1]));
}
