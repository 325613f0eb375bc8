/*
 * Gives access to the unlocked and bought flags of boosters by index, and to one flag they share.
 */
namespace Viruzurive.Player.Boosters;

public interface IBoostersStorage
{
    bool firstTimeShown { get; set; }
    bool BoosterUnlocked(int boosterIndex);
    void SetBoosterUnlocked(int boosterIndex, bool unlocked);
    bool BoosterBought(int boosterIndex);
    void SetBoosterBought(int boosterIndex, bool bought);
}
