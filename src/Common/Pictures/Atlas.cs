namespace Viruzurive.Common.Pictures;

/// <summary>Many pictures on one sheet, so that they are drawn without a change of texture.</summary>
public sealed class Atlas(string name, PixelSheet sheet, IEnumerable<Picture> pictures) : IDisposable
{
    private readonly Dictionary<string, Picture> byName = pictures.ToDictionary(picture => picture.Name, StringComparer.Ordinal);

    public string Name => name;
    public PixelSheet Sheet => sheet;
    public IReadOnlyCollection<Picture> Pictures => byName.Values;

    public Picture? Find(string picture) => byName.GetValueOrDefault(picture);

    public Picture Get(string picture) =>
        Find(picture) ?? throw new KeyNotFoundException($"The atlas '{name}' has no picture '{picture}'.");

    public void Dispose() => sheet.Dispose();
}
