/*
 * Tells the sender of an e-mail by one flag whether it succeeded.
 */
namespace Viruzurive.Game.Core.Device;

public delegate void EmailSentDelegate(bool success);
