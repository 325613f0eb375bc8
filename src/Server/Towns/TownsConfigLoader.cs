using Viruzurive.Common.Content;
using Viruzurive.Core.Assets;
using Viruzurive.Core.Configs;
using Viruzurive.Core.Configs.Remote;

namespace Viruzurive.Server.Towns;

/// <param name="towns">All other towns, the best one first.</param>
public sealed record TownsParametersConfig(Town[] towns);

/// <param name="team">The heroes who guard the town's gate and attack other towns.</param>
/// <param name="bonus">The bonus of the town's gate.</param>
public sealed record Town(string id, Id<Kind.Hero>[] team, string bonus)
{
    public IEnumerable<string> heroesIds => team.Select(static id => (string)id);
    public string nameKey => $"towns/ID_{id}_NAME";
    public string mayorKey => $"towns/ID_{id}_MAYOR";
}

public interface ITownsConfig : IConfig
{
    IReadOnlyList<Town> towns { get; }
}

/// <summary>Loads the other towns. Nothing about them is stored, since their state follows from the day.</summary>
public sealed class TownsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<TownsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>The town whose mayor hasn't found a name yet.</summary>
    public const string Nameless = "NAMELESS";

    /// <summary>The town that every player meets in his first duel.</summary>
    public const string First = "SPARE_WHEEL";

    protected override IConfig CreateConfig(TownsParametersConfig parameters)
    {
        HashSet<string> ids = [];
        foreach (Town town in parameters.towns)
        {
            if (!ids.Add(town.id))
                throw new ContentException($"towns: \"{town.id}\" comes twice.");
            if (town.team.Distinct().Count() != town.team.Length || town.team.Length == 0)
                throw new ContentException($"towns: \"{town.id}\" needs some heroes, each once.");
        }
        if (!ids.Contains(First))
            throw new ContentException($"towns: there is no \"{First}\" for the first duel.");
        return new TownsConfig(parameters.towns);
    }

    protected override IEnumerable<string> ListTextKeys(TownsParametersConfig parameters) =>
        parameters.towns.Where(static town => town.id != Nameless).SelectMany(static town => new[] { town.nameKey, town.mayorKey });

    public sealed class TownsConfig(Town[] towns) : BaseConfig(remoteConfigLoader: null), ITownsConfig
    {
        public IReadOnlyList<Town> towns { get; } = towns;
    }
}
