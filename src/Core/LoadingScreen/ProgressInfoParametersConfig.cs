/*
 * Carries the loading screen's entries together as one array of picture paths and text keys.
 */
namespace Viruzurive.Core.LoadingScreen;

public sealed record ProgressInfoParametersConfig(ProgressInfoParameters[] infos);
