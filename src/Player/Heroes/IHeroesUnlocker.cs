namespace Viruzurive.Player.Heroes;

/// <summary>Gives heroes to the player.</summary>
public interface IHeroesUnlocker
{
    /// <summary>Raised when a hero has been unlocked. The argument is his id.</summary>
    event Action<string> OnHeroUnlocked;

    void Unlock(string heroId, int level);
}
