namespace Viruzurive.PlayerView.SpellBook;

/// <summary>The book's owner outside battles, where no spells are cast: a click opens the spell's levels.</summary>
public sealed class SpellBookOwnerModelMetagame : ObjectUnderProfiler, ISpellBookOwnerModel
{
    public int fire => 0;
    public int air => 0;
    public int earth => 0;
    public int water => 0;
    public bool battleMode => false;

    public bool CanUseAnySpell() => true;

    public SpellBookOwnerAnswer CanUseSpell(string spellId) => SpellBookOwnerAnswer.OK;

    public void SpellClick(string spellId) { }

    public void Release() { }

    public sealed class Builder
    {
        public SpellBookOwnerModelMetagame Build() => new();
    }
}
