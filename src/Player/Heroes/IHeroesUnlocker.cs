namespace Viruzurive.Player.Heroes;

/// <summary>Gives heroes to the player.</summary>
public interface IHeroesUnlocker
{
    /// <summary>Gets the hero's id.</summary>
    event Action<string> OnHeroUnlocked;

    void Unlock(string heroId, int level);
}
