/*
 * Finds the templates by reflection and serves them as resources by path. The first access to
 * Load, LoadAll or All scans this assembly and the given ones, creates one instance of each
 * template class and keeps it for good. Adding a template therefore needs no registration, only a
 * path of its own.
 */
using Viruzurive.Engine.Resources;
using Assembly = System.Reflection.Assembly;

namespace Viruzurive.Core.Assets;

/// <summary>All view templates of the game by their paths.</summary>
public sealed class ViewTemplates : IResourceSource<ITemplate>
{
    /// <summary>
    /// Lazy also keeps an exception: when the scan fails, each later access throws the same one
    /// again.
    /// </summary>
    private readonly Lazy<Dictionary<string, ITemplate>> templates;

    /// <param name="assemblies">The other assemblies that contain templates.</param>
    public ViewTemplates(params Assembly[] assemblies) => templates = new(() => Find([typeof(ViewTemplates).Assembly, .. assemblies]));

    public IEnumerable<ITemplate> All => templates.Value.Values;

    public ITemplate? Load(string path) => templates.Value.GetValueOrDefault(path);

    /// <summary>
    /// The added slash keeps "Metagame/UI" from matching "Metagame/UIParts/Box", while deeper
    /// folders such as "Metagame/UI/Dialogs" are included. Sorting gives an order that doesn't
    /// depend on the scan.
    /// </summary>
    public IReadOnlyList<ITemplate> LoadAll(string folder) =>
        [
            .. All.Where(template => template.path.StartsWith(folder + "/", StringComparison.Ordinal))
                .OrderBy(template => template.path, StringComparer.Ordinal),
        ];

    private static Dictionary<string, ITemplate> Find(IEnumerable<Assembly> assemblies)
    {
        Dictionary<string, ITemplate> found = new(StringComparer.Ordinal);
        foreach (Type type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        {
            // Leaves out interfaces and base classes, which count as abstract, and classes without
            // a public constructor that takes no arguments.
            if (type.IsAbstract || !type.IsAssignableTo(typeof(ITemplate)) || type.GetConstructor(Type.EmptyTypes) is null)
                continue;
            ITemplate template = (ITemplate)Activator.CreateInstance(type)!;
            // Two templates with one path stop the scan, rather than letting the order of types
            // decide which is used.
            if (!found.TryAdd(template.path, template))
                throw new InvalidOperationException(
                    $"{type.Name} and {found[template.path].GetType().Name} both claim the path {template.path}."
                );
        }
        return found;
    }
}
