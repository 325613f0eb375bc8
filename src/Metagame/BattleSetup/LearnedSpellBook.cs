using Viruzurive.Player.SpellBook;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The spell book of a player without a profile: every spell has been learned.</summary>
public sealed class LearnedSpellBook : ObjectUnderProfiler, ISpellBookStorage
{
    private readonly Dictionary<string, int> raised = [];

    public int GetSpellLevel(string spellId) => raised.GetValueOrDefault(spellId, 1);

    public void SetSpellLevel(string spellId, int level) => raised[spellId] = level;

    public bool IsSpellAvailable(string spellId) => GetSpellLevel(spellId) > 0;
}
