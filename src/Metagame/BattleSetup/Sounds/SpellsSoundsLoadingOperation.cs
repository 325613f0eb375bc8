/*
 * Collects the names of the sound sets that the spells of one level may need, for the
 * SoundSetsLoading base to work with. The spells come from two sources: up to three commands of
 * each hero on either side, and the spell book. Each pair of a spell and one of its operations
 * gives three candidate names, and the empty ones are dropped. Nothing here removes duplicates, so
 * a spell that two heroes share yields its names twice.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.Metagame.BattleSetup.Sounds;

/// <summary>Loads the sounds of all spells that may be cast. Many spells lack some kinds of sounds.</summary>
public sealed class SpellsSoundsLoadingOperation(IGameServicesProvider servicesProvider, ComponentLocator spellSoundsCreatorsFolder)
    : SoundSetsLoading(servicesProvider, spellSoundsCreatorsFolder)
{
    private readonly ISpellBookStorage? spellBookStorage = servicesProvider.Get<ISpellBookStorage>();

    protected override IEnumerable<string> Names(LevelConfig level) =>
        from spell in (IEnumerable<Spell>)[.. HeroesSpells(level), .. BookSpells()]
        from operation in spell.operations
        from name in SoundsOf(spell, operation)
        where name.Length > 0
        select name;

    private static string[] SoundsOf(Spell spell, Operation operation) =>
        [
            NameAudioHelper.HeroCastSound(spell, operation),
            NameAudioHelper.SpellBulletSound(spell, operation),
            NameAudioHelper.SpellHitSound(spell, operation),
        ];

    private IEnumerable<Spell> HeroesSpells(LevelConfig level)
    {
        // Empty ids, ids without a hero and commands without a spell are passed over, so one hero
        // adds from zero to three spells.
        foreach (string id in (IEnumerable<string>)[.. level.player, .. level.enemy])
            if (id.Length > 0 && GameService.HeroManager.GetById(id) is { } hero)
                foreach (string command in (string[])[hero.command1, hero.command2, hero.command3])
                    if (GameService.SpellManager.GetById(command) is { } spell)
                        yield return spell;
    }

    /// <summary>
    /// Without a spell book storage among the services, only the heroes' spells count.
    /// </summary>
    private IEnumerable<Spell> BookSpells() =>
        spellBookStorage is { } storage
            ? GameService.SpellManager.spells.Where(spell => spell.isSpellBookSpell && storage.IsSpellAvailable(spell.id))
            : [];
}
