/*
 * Carries the arena event whose best wave changed, together with the wave.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public delegate void ArenaNewMaxWaveAchievedDelegate(string arenaEventId, int wave);
