/*
 * Passes on the selected save type as a flag: true means local saves only.
 */
namespace Viruzurive.Game.Metagame.Profile.Cloud;

public delegate void SavesTypeSelectedDelegate(bool localOnly);
