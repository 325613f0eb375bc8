namespace Viruzurive.Player.Heroes.Equipment.Skins;

public interface IHeroSkinStorage
{
    /// <returns>None when nothing was saved for this skin.</returns>
    HeroSkinTaskContent? Read(string rewardId);

    /// <summary>The skins that the game server has granted.</summary>
    IReadOnlyList<string> ReadServerUnlockRewards();
    void ClearServerUnlockRewards();
    void Write(string rewardId, HeroSkinTaskContent save);
}
