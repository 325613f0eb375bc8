/*
 * Wraps the parameters as one record, which compares the array by reference.
 */
namespace Viruzurive.Game.Core.LoadingScreen;

public sealed record ProgressInfoParametersConfig(ProgressInfoParameters[] infos);
