/*
 * Gathers the effect tables into one dictionary and serves them as a resource source. An id that
 * occurs twice, even in different tables, makes ToDictionary throw when the class is initialised.
 */
using Viruzurive.BattleView.Effects.Templates;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleView.Effects;

/// <summary>All effects of battles, found by "Prefabs/Particles/" and their id.</summary>
public sealed class EffectBook : IResourceSource<EffectTemplate>
{
    public const string Folder = "Prefabs/Particles/";

    private static readonly Dictionary<string, EffectTemplate> byId = (
        (EffectTemplate[])[.. Blows.All, .. Fires.All, .. Waters.All, .. Winds.All, .. Stones.All, .. Blessings.All, .. Curses.All]
    ).ToDictionary(template => template.id, StringComparer.Ordinal);

    public static IReadOnlyCollection<EffectTemplate> All => byId.Values;

    /// <summary>
    /// "Prefabs/Particles/heal" looks up "heal"; other folders and unknown ids give null.
    /// </summary>
    public EffectTemplate? Load(string path) =>
        path.StartsWith(Folder, StringComparison.Ordinal) ? byId.GetValueOrDefault(path[Folder.Length..]) : null;

    /// <summary>
    /// Expects the folder without its final slash.
    /// </summary>
    public IReadOnlyList<EffectTemplate> LoadAll(string folder) => folder + "/" == Folder ? [.. All] : [];
}
