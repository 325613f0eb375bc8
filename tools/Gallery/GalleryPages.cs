/*
 * Finds the gallery's pages by reflection, once for the whole run, and looks them up by their
 * exact name.
 */
namespace Viruzurive.Gallery;

public static class GalleryPages
{
    /// <summary>
    /// Each page needs a public constructor without parameters, or creating it throws here.
    /// </summary>
    public static readonly IReadOnlyList<GalleryPage> All =
    [
        .. typeof(GalleryPages)
            .Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(GalleryPage)))
            .Select(type => (GalleryPage)Activator.CreateInstance(type)!)
            .OrderBy(page => page.name, StringComparer.Ordinal),
    ];

    public static GalleryPage? Find(string name) => All.FirstOrDefault(page => page.name == name);
}
