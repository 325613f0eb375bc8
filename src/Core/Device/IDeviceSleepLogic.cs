namespace Viruzurive.Core.Device;

public interface IDeviceSleepLogic
{
    /// <summary>The display stays on, whatever the player does.</summary>
    void NeverSleep();

    /// <summary>The display may go dark once nobody has been there for a while.</summary>
    void LetSleep();
}
