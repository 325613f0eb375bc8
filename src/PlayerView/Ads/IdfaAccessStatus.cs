/*
 * Names the player's answer about tracking; IdfaRequest asks only while Undefined.
 */
namespace Viruzurive.PlayerView.Ads;

public enum IdfaAccessStatus
{
    Undefined = 0,
    Denied = 1,
    Allowed = 2,
}
