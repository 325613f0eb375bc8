/*
 * Gives a battle access to the player's spell book by passing calls on to the book's controller,
 * model, repository and storage. Fill has to come before CanUseAnySpell can be true, since it
 * creates the owner who casts the spells.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Resources;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.PlayerView.SpellBook;

public sealed class BattleSpellBook(
    ISpellBookController controller,
    ISpellBookModel model,
    ISpellBookRepository repository,
    ISpellBookStorage storage
) : ObjectUnderProfiler, IBattleSpellBook
{
    public bool IsAvailableInBattle() => controller.IsAvailableInBattle();

    /// <summary>
    /// Without an owner, the answer is no.
    /// </summary>
    public bool CanUseAnySpell() => model.OwnerModel?.CanUseAnySpell() == true;

    public void Fill(Team team, ResourceLibrary resources)
    {
        // In an arena, each wave replaces the book's owner of the wave before.
        model.OwnerModel?.Release();
        // Takes only spells that belong to the book and that the storage reports as available to
        // the player.
        SpellBookSpellWarmodeModel[] spells =
        [
            .. GameService
                .SpellManager.spells.Where(spell => spell.isSpellBookSpell && storage.IsSpellAvailable(spell.id))
                .Select(spell => new SpellBookSpellWarmodeModel.Builder(team, spell.id, resources).With(repository).With(storage).Build()),
        ];
        // The owner and the book get the same array, so that both work on the same spell objects.
        controller.InitWith(new SpellBookOwnerModelWarmode.Builder().With(team).With(spells).Build()).InitWith(spells);
    }

    public void Show() => controller.Show(SpellSrc.SpellType.NORMAL);

    public void Close() => controller.Close();

    public int GetSpellLevel(string spellId) => storage.GetSpellLevel(spellId);

    public int? GetSpellUpgradeValue(string spellId, int level) => repository.GetSpellUpgradeValue(spellId, level);
}
