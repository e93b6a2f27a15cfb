using Engine.Desktop.Host;
using Engine.Values;
using Tilewind.Desktop;

if (ProgramOptions.Read(args, out string mistake) is not { } options)
{
    Console.Error.WriteLine(mistake);
    Console.Error.WriteLine(ProgramOptions.Usage);
    return 2;
}

Film? film = options.TourFolder is { } folder ? new Film(folder) : null;
return DesktopHost.Run(new HostOptions
{
    Title = "Tilewind",
    Start = () => new Startup(options, film).Run(),
    Film = film,
    Surround = Tint.Parse("062735"),
    Size = options.Size,
    Frames = options.ScreenshotFile is null ? options.Frames : options.Frames ?? 1,
    ScreenshotFile = options.ScreenshotFile,
});
