using Viruzurive.Battle.Ai.Config;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>All records that battles read. The game takes them from its content folder, a test fills in what it needs.</summary>
public sealed record BattleContent
{
    public IReadOnlyList<HeroPropertiesSrc> heroes { get; init; } = [];
    public IReadOnlyList<TitanDataHolder.Placement> titans { get; init; } = [];
    public IReadOnlyList<TokenProperties> tokens { get; init; } = [];
    public IReadOnlyList<LandscapeObject> objects { get; init; } = [];
    public IReadOnlyList<SpellSrc> spells { get; init; } = [];
    public IReadOnlyList<SpellModsConfig.SpellMod> spellMods { get; init; } = [];
    public IReadOnlyList<KindredLevelsConfig.KindredLevel> kindredLevels { get; init; } = [];
    public IReadOnlyList<SpellBookConfig.Upgrade> spellBook { get; init; } = [];
    public IReadOnlyList<AiNodeDesc> aiNodes { get; init; } = [];
    public IReadOnlyList<AiScheme> aiSchemes { get; init; } = [];

    /// <summary>Creates the commands anew for every battle, since the managers change them.</summary>
    public Func<IReadOnlyList<Command>> commands { get; init; } = () => [];

    /// <param name="unreadable">
    /// Called with every fault of a file; a file that can't be read at all counts as empty. Without this parameter, the first fault is
    /// thrown.
    /// </param>
    public static BattleContent Load(ContentFolder folder, Action<ContentException>? unreadable = null)
    {
        return new()
        {
            heroes = Read<HeroPropertiesConfig>("Configs/Heroes")?.heroes ?? [],
            titans = Read<TitanDataHolder>("Configs/TitanDataHolder")?.GetData() ?? [],
            tokens = Read<TokenPropertiesConfig>("Configs/Tokens")?.tokens ?? [],
            objects = Read<IReadOnlyList<LandscapeObject>>("Configs/Objects") ?? [],
            spells = Read<SpellsConfig>("Configs/SpellsConfig")?.spells ?? [],
            spellMods = Read<SpellModsConfig>("Configs/SpellModsConfig")?.spellMods ?? [],
            kindredLevels = Read<KindredLevelsConfig>("Configs/HeroKindredLevels")?.levels ?? [],
            spellBook = Read<SpellBookConfig>("Configs/SpellBookConfig")?.upgrades ?? [],
            aiNodes = Read<AiNodesConfig>("Configs/AiNodes")?.nodes ?? [],
            aiSchemes = Read<AiSchemesConfig>("Configs/AiSchemes")?.scheme ?? [],
            commands = () => Read<CommandConfig>("Configs/Commands")?.commands ?? [],
        };

        T? Read<T>(string path)
            where T : class
        {
            string file = folder.PathOf(path + ".json");
            return unreadable is null ? StrictJson.ReadFile<T>(file) : StrictJson.ReadFile<T>(file, unreadable);
        }
    }
}
