/*
 * Chooses one sound call for a hit piece from its type and, for some types, from the hit points
 * left. It reads the piece as it is after the hit, so it must be called once the model has been
 * lowered. Types without a case make no sound here.
 */
namespace orvel.game;

/// <summary>What a hit on a piece sounds like, by what is left of it.</summary>
internal static class HitSound
{
    public static void Play(ElementModel piece)
    {
        if (SoundManager.Instance is not { } sounds) return;
        var isGone = piece.isDead;
        switch (piece.type)
        {
            case ElementType.CupCake or ElementType.Lock: sounds.ElimTeaCup(); break;
            case ElementType.Waffle: sounds.ElimBook(); break;
            case ElementType.HoneyJar: sounds.BreakHoneyJar(); break;
            case ElementType.JamJar: sounds.JamJarGrowUp(); break;
            case ElementType.PopcornBucket: sounds.PopcornBucketGrowUp(); break;
            case ElementType.CottonCandy: sounds.ElimCotton(); break;
            case ElementType.Button: sounds.ElimButton(); break;
            // One is added to what is left, so the hit that takes the last point asks for sound 1,
            // while stone and mice box pass the bare count.
            case ElementType.AntiqueBox or ElementType.Treasure: sounds.ElimAntiqueBox(piece.hp + 1); break;
            case ElementType.AddStep: sounds.ElimAddStep(); break;
            case ElementType.Stone: sounds.StoneElim(piece.hp); break;
            case ElementType.MiceBox: sounds.ElimMiceBox(piece.hp); break;
            // The guarded case must stand before the plain one, which then covers only a mob that
            // survives.
            case ElementType.FlyMob when isGone: sounds.ElimMonster(); break;
            case ElementType.FlyMob: sounds.MonsterDizzy(); break;
            case ElementType.Climber: sounds.BalloonFlyAway(); break;
            // A lamp that is gone matches no case and stays silent here.
            case ElementType.Lamp when !isGone: sounds.PlayLampSound(SoundManager.LampSoundType.TurnOn); break;
            case ElementType.Umbrella: sounds.PlayUmbrellaSound(SoundManager.UmbrellaSoundType.Match); break;
            case ElementType.Telephone: sounds.PlaySoundTelephone(SoundManager.TelephoneSoundType.Clear, 0.05f); break;
            case ElementType.Key: sounds.PlaySoundDoorAndKey(SoundManager.DoorAndKeySoundType.ClearKey); break;
            case ElementType.FireWork:
                sounds.PlayCandelabraSound(
                    isGone
                        ? SoundManager.CandelabraSoundType.LitThirdCandle
                        : SoundManager.CandelabraSoundType.LitFirstOrSecondCandle);
                break;
            case ElementType.Statue:
                sounds.PlaySoundStatue(isGone ? SoundManager.StatueSoundType.Clear : SoundManager.StatueSoundType.Decrease);
                break;
            case ElementType.CuckooClock:
                // Being gone is tested first; after that one point left means the doors opened,
                // and any other count that they closed.
                sounds.PlaySoundCuckoo(isGone ? SoundManager.CuckooSoundType.Clear
                    : piece.hp == 1 ? SoundManager.CuckooSoundType.Open : SoundManager.CuckooSoundType.Close);
                break;
        }
    }
}
