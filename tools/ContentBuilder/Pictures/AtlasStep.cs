/*
 * Builds one atlas from one folder: the page files and the index that tells where each picture
 * lies. Run draws the SVG files, figures and scenes into a shared bag, hands them to an
 * AtlasPacker group by group, and writes the pages before the index. Settings come from the
 * folder's atlas.json and steer scales, groups, aliases and composed pictures. Names in the
 * settings that match nothing end the step with a ContentException that points to atlas.json.
 */
using System.Collections.Concurrent;
using Engine.Clips;
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Draws the pictures of one folder on the pages of one atlas.</summary>
public sealed class AtlasStep(
    string atlas,
    string folder,
    IReadOnlyCollection<string> files,
    IReadOnlyCollection<string> allPictures,
    IReadOnlyCollection<string> allRigs) : BuildStep
{
    /// <summary>
    /// Read on first use and then kept, so Inputs and Run work with the same settings.
    /// </summary>
    private readonly Lazy<AtlasSettings> _settings = new(() => AtlasSettings.Read(folder));

    public override string Name => "pictures-" + atlas.Replace('/', '-');

    /// <summary>
    /// Scenes and figures also depend on pictures and rigs outside the folder, so these count as
    /// inputs too. A missing rig therefore already throws here, before Run.
    /// </summary>
    public override IReadOnlyCollection<string> Inputs =>
    [
        .. files,
        .. _settings.Value.Scenes.Values.SelectMany(FilesOf),
        .. _settings.Value.Figures.Values.Select(RigOf).Distinct(),
    ];

    public override void Run(StepOutput output)
    {
        var packer = new AtlasPacker();
        var drawn = DrawAll();
        // The shared group has the key -1 and comes first. One call of Add for each group keeps
        // the groups on separate pages.
        foreach (var group in drawn.GroupBy(picture => _settings.Value.GroupOf(picture.Name)).OrderBy(group => group.Key))
            packer.Add(group);

        var pages = packer.PackPages();
        for (int page = 0; page < pages.Count; page++)
            output.Write(ContentFolders.Assets + ContentPaths.AtlasPage(atlas, page), pages[page]);
        output.Write(
            ContentFolders.Assets + ContentPaths.AtlasIndex(atlas),
            AtlasIndex.Write(packer.PageSizes, WithSecondNames(packer.Places), _settings.Value.Oversized));

        // The packer has copied the pixels to its pages, so the single bitmaps can go.
        foreach (var picture in drawn)
            picture.Pixels.Dispose();
    }

    private IEnumerable<PictureInfo> WithSecondNames(IReadOnlyList<PictureInfo> places)
    {
        Dictionary<string, PictureInfo> known = places.ToDictionary(place => place.Name);
        foreach ((string secondName, string name) in _settings.Value.SecondNames)
        {
            if (!known.TryGetValue(name, out PictureInfo? place))
                throw new ContentException(Path.Combine(folder, AtlasSettings.FileName), $"There is no picture {name}");

            // The alias points to the same pixels and costs no space on a page. Add throws when
            // the alias is already the name of a picture.
            known.Add(secondName, place with { Name = secondName });
        }

        return known.Values;
    }

    private IReadOnlyList<string> FilesOf(SceneSettings scene) =>
        scene.FindFiles(Path.Combine(folder, AtlasSettings.FileName), allPictures);

    private string RigOf(FigureSettings figure) =>
        allRigs.FirstOrDefault(file => Path.GetFileNameWithoutExtension(file) == figure.Rig)
        ?? throw new ContentException(Path.Combine(folder, AtlasSettings.FileName), $"There is no rig {figure.Rig}");

    private ConcurrentBag<DrawnPicture> DrawAll()
    {
        var settings = _settings.Value;
        var sources = files
            .Where(file => file.EndsWith(".svg", StringComparison.Ordinal))
            .SelectMany(PictureSource.Read)
            .ToList();

        // These are names of sources, not of single frames: a row of frames named spark gets its
        // scale under spark, though its pictures are called spark0, spark1 and so on.
        string[] names = [.. sources.Select(source => source.Name), .. settings.Scenes.Keys, .. settings.Figures.Keys];
        if (settings.Pictures.Keys.Except(names).FirstOrDefault() is { } unknown)
            throw new ContentException(Path.Combine(folder, AtlasSettings.FileName), $"There is no picture {unknown}");

        // Filled by several threads in no fixed order; the grouping in Run and the sorting in the
        // packer restore one.
        var drawn = new ConcurrentBag<DrawnPicture>();
        Parallel.ForEach(sources, source =>
        {
            foreach (var picture in DrawnPicture.Draw(source, settings.ScaleOf(source.Name)))
                drawn.Add(picture);
        });
        // Figures find their parts only among the SVG files of this folder. Two sources with the
        // same name make this throw.
        Dictionary<string, PictureSource> byName = sources.ToDictionary(source => source.Name);
        Parallel.ForEach(settings.Figures, figure =>
        {
            string file = RigOf(figure.Value);
            var drawing = new FigureDrawing(RigReader.Read(File.ReadAllBytes(file), file), figure.Value.Skin, byName);
            drawn.Add(drawing.Draw(figure.Key, settings.ScaleOf(figure.Key)));
        });
        foreach ((string name, SceneSettings scene) in settings.Scenes)
            drawn.Add(DrawnPicture.DrawScene(name, scene, FilesOf(scene), settings.ScaleOf(name)));

        return drawn;
    }
}
