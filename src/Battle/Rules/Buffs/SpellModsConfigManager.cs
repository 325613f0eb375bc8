using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Rules.Buffs;

/// <summary>Named factors by which the values of many spells are tuned together.</summary>
public sealed class SpellModsConfigManager(IReadOnlyList<SpellModsConfig.SpellMod> mods)
{
    public IReadOnlyList<SpellModsConfig.SpellMod> mods { get; } = mods;

    /// <summary>The factor of the given name; 1 for an unknown name.</summary>
    public float GetById(string id)
    {
        foreach (SpellModsConfig.SpellMod mod in mods)
            if (mod.spellMod == id)
                return mod.value;
        return 1;
    }
}
