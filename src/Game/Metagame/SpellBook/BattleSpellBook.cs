/*
 * Turns the available spells into battle models and gives them to the spell book controller, along
 * with an owner built for the team. Without a controller or a repository Fill does nothing.
 * Without a storage a FakeSpellBookStorage answers which spells are available.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Engine.Resources;
using Viruzurive.Game.Metagame.Profile.Sections;

namespace Viruzurive.Game.Metagame.SpellBook;

/// <summary>Fills the book of a battle with what the player has unlocked.</summary>
public static class BattleSpellBook
{
    public static void Fill(IGameServicesProvider services, Team team, ResourceLibrary resources)
    {
        if (services.Get<ISpellBookController>() is not { } controller || services.Get<ISpellBookRepository>() is not { } repository) return;
        ISpellBookStorage storage = services.Get<ISpellBookStorage>() ?? new FakeSpellBookStorage();
        // The query is run into an array here, so the owner and the controller below get the same
        // model objects.
        SpellBookSpellWarmodeModel[] spells =
        [
            .. GameService.SpellManager.spells.Where(spell => spell.isSpellBookSpell && storage.IsSpellAvailable(spell.id))
                .Select(spell => new SpellBookSpellWarmodeModel.Builder(team, spell.id, resources).With(repository).With(storage).Build()),
        ];
        controller.InitWith(new SpellBookOwnerModelWarmode.Builder().With(team).With(spells).Build()).InitWith(spells);
    }
}
