/*
 * Runs one of four commands, chosen by the first argument and the number of arguments after it;
 * anything else prints the usage. The exit code tells a calling script the result: 0 for success,
 * 1 for mistakes in the content, 2 for a wrong call. Mistakes in the content travel as
 * ContentException, alone or gathered in an AggregateException, and end as plain lines on the
 * error stream.
 */
using Tilewind.ContentBuilder;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Bundles;
using Tilewind.ContentBuilder.Pictures;

try
{
    return args switch
    {
        ["build", var source, var output] => Build(source, output),
        ["sheet", var folder, var target] => WriteSheet(folder, target),
        ["licences", var target, .. var packages] => WriteLicences(target, packages),
        ["mac-icon", var picture, var target] => WriteMacIcon(picture, target),
        _ => ShowUsage(),
    };
}
catch (ContentException mistake)
{
    Console.Error.WriteLine(mistake);
    return 1;
}
catch (AggregateException mistakes) when (mistakes.InnerExceptions.All(mistake => mistake is ContentException))
{
    foreach (var mistake in mistakes.InnerExceptions)
        Console.Error.WriteLine(mistake);
    return 1;
}

static int Build(string source, string output)
{
    var folders = new ContentFolders(Path.GetFullPath(source), Path.GetFullPath(output))
    {
        Templates = GameTemplates.FindPaths(),
    };
    // Held until the method returns, so the mark below is also written under the lock.
    using var buildLock = BuildLock.Take(folders.Output);
    var start = DateTime.UtcNow;
    var ran = ContentBuild.Run(folders);

    // Bears the time of the start: what is saved during the build is then newer, and built next time.
    string mark = Path.Combine(folders.Output, "built.txt");
    // Reached only if the run threw nothing. Writing sets the file's time to now, so the start
    // time has to be set afterwards.
    File.WriteAllText(mark, "");
    File.SetLastWriteTimeUtc(mark, start);

    string what = ran.Count switch
    {
        0 => "nothing new",
        <= 8 => string.Join(", ", ran),
        _ => $"{ran.Count} steps",
    };
    Console.WriteLine($"Content: {what} ({(DateTime.UtcNow - start).TotalSeconds:0.0} s)");
    return 0;
}

static int WriteSheet(string folder, string target)
{
    Console.WriteLine($"{ContactSheet.Write(folder, target)} pictures in {target}");
    return 0;
}

static int WriteLicences(string target, string[] packageFolders)
{
    PackageLicences.Write(target, packageFolders);
    return 0;
}

static int WriteMacIcon(string picture, string target)
{
    MacIcon.Write(picture, target);
    return 0;
}

static int ShowUsage()
{
    Console.Error.WriteLine("""
        build CONTENT OUTPUT          builds what has changed in the content folder
        sheet FOLDER OUT.png          shows the pictures of a folder on one sheet
        licences OUTPUT PACKAGE...    collects the licences of these package folders
        mac-icon PICTURE OUT.icns     draws an SVG picture into an icon file for macOS
        """);
    return 2;
}
