using Engine.Desktop.Host;
using Engine.Values;
using Tilewind.Desktop;

if (args.Any(static argument => argument is "--help" or "-h"))
{
    Console.WriteLine(ProgramOptions.Usage);
    return 0;
}

if (ProgramOptions.Read(args, out string mistake) is not { } options)
{
    Console.Error.WriteLine(mistake);
    Console.Error.WriteLine(ProgramOptions.Usage);
    return 2;
}

if (Startup.TryHandOverLink(options))
    return 0;

using var startup = new Startup(options);
startup.BeforeWindow();
var host = new HostOptions
{
    Title = "Tilewind",
    Check = startup.Check,
    Start = startup.Run,
    TakeLink = startup.TakeLink,
    Surround = Tint.Parse("062735"),
    Frames = options.ScreenshotFile is null ? options.Frames : options.Frames ?? 1,
    ScreenshotFile = options.ScreenshotFile,
};
#if DEVELOPER
return DeveloperHost.Run(options, host, startup);
#else
return DesktopHost.Run(host);
#endif
