using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;

namespace Viruzurive.Battle.Rules.Spells;

/// <summary>Spell records and their scenarios, for the tool that edits effects.</summary>
public sealed class SpellSourcesHelper(SpellsConfig config, CommandManager commands)
{
    public SpellsConfig config { get; } = config;

    public SpellSrc? GetById(string id) => config.spells.FirstOrDefault(spell => spell.id == id);

    /// <summary>Finds the scenario of a spell. A spell without one gets a new scenario with an empty effect for each operation.</summary>
    public Command? GetCommandBySpellSrc(SpellSrc? spell)
    {
        if (spell is null)
            return null;
        if (commands.GetById(spell.id) is { } known)
            return known;
        Command made = new() { id = spell.id.TechName(), operationFxs = [.. spell.operations.Select(_ => new FxDesc())] };
        commands.AddNewCommand(made);
        return made;
    }
}
