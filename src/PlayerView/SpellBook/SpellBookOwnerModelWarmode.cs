/*
 * Tells the spell book in a battle which spells can be cast, and passes clicks on to the battle
 * scene. Element amounts are read from the team's book at each call, so they follow the battle,
 * and are 0 if the team has no book. Spells are found by id in the array given to the Builder.
 */
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>The player's team in a battle, which casts with the elements that its book has gathered.</summary>
public sealed class SpellBookOwnerModelWarmode : ObjectUnderProfiler, ISpellBookOwnerModel
{
    private readonly Team team;
    private SpellBookSpellWarmodeModel[] spells;

    private SpellBookOwnerModelWarmode(Team team, SpellBookSpellWarmodeModel[] spells) => (this.team, this.spells) = (team, spells);

    public int fire => team.spellBook?.fire ?? 0;
    public int air => team.spellBook?.air ?? 0;
    public int earth => team.spellBook?.earth ?? 0;
    public int water => team.spellBook?.water ?? 0;
    public bool battleMode => true;

    public bool CanUseAnySpell()
    {
        foreach (SpellBookSpellWarmodeModel spell in spells)
            if (CanUseSpell(spell.id) == SpellBookOwnerAnswer.OK)
                return true;
        return false;
    }

    public SpellBookOwnerAnswer CanUseSpell(string spellId)
    {
        // A missing book or an unknown id gets the same answer as a lack of elements.
        if (team.spellBook is not { } book || Find(spellId) is not { } model)
            return SpellBookOwnerAnswer.NEED_RESOURCES;
        // Checked before the elements, so a spell that is both used and too expensive answers
        // ALREADY_CASTED.
        if (book.IsSpellUsed(model.spell))
            return SpellBookOwnerAnswer.ALREADY_CASTED;
        return book.CanUseSpell(model.spell) ? SpellBookOwnerAnswer.OK : SpellBookOwnerAnswer.NEED_RESOURCES;
    }

    public void SpellClick(string spellId)
    {
        // Without a matching spell or a scene context, the click does nothing.
        if (Find(spellId) is { } model)
            SceneManager.Context?.OnUseBookSpell(team, model.spell);
    }

    public void Release()
    {
        foreach (SpellBookSpellWarmodeModel spell in spells)
            spell.Release();
        // Later lookups find no spell, and a second Release has nothing left to release.
        spells = [];
    }

    private SpellBookSpellWarmodeModel? Find(string spellId) => Array.Find(spells, spell => spell.id == spellId);

    public sealed class Builder
    {
        private Team? team;
        private SpellBookSpellWarmodeModel[] spells = [];

        public Builder With(Team team)
        {
            this.team = team;
            return this;
        }

        public Builder With(SpellBookSpellWarmodeModel[] spells)
        {
            this.spells = spells;
            return this;
        }

        /// <summary>
        /// The team must have been set, while leaving out the spells gives an owner that can cast
        /// none.
        /// </summary>
        public SpellBookOwnerModelWarmode Build() => new(team!, spells);
    }
}
