namespace orvel.game;

/// <summary>The sound cues of the board, named as the sound manager names them.</summary>
public interface IBoardSounds
{
    void Shuffle()
    {
    }

    /// <summary>A falling piece lands.</summary>
    void MoveHit()
    {
    }

    /// <summary>The tone of a match: it climbs from the first to the ninth of a move.</summary>
    void ElimElement(int count, float delay = 0)
    {
    }

    void CreateStripedBomb()
    {
    }

    void CreateColorBomb()
    {
    }

    void StripedBombExplode()
    {
    }

    void SquareBombExplode()
    {
    }

    void CrossBombExplode()
    {
    }

    void LargeBombExplode()
    {
    }

    void ExtraLargeBombExplode()
    {
    }

    /// <summary>The steps of a colour bomb: "Combine", "StartTrail", "StartEliminate".</summary>
    void RainbowBombBoomStep(string step)
    {
    }

    void QuadBombExplode()
    {
    }

    void SquareSquareBombExplode()
    {
    }

    void SquareStripedBombExplode()
    {
    }

    void ColorColorBombExplode()
    {
    }

    void LinePlusSmallCombo()
    {
    }

    void LargePlusLargeCombo()
    {
    }

    void LargePlusSmallCombo()
    {
    }

    void QuadSquareBombExplode()
    {
    }

    void UsePropSpoon()
    {
    }

    void UsePropColorBomb()
    {
    }

    void ElimJelly()
    {
    }

    void ElimTeaCup()
    {
    }

    void ElimBook()
    {
    }

    void ElimMiceBox(int hp)
    {
    }

    void BalloonFlyAway()
    {
    }

    void MirrorTransform()
    {
    }

    void SprawlCotton()
    {
    }

    void PlaySoundRedCarpet()
    {
    }

    void BucketSprayOut()
    {
    }

    void HarpElim()
    {
    }

    void PlayFireworkSound(SoundManager.FireworkSoundType type)
    {
    }

    void PlayCandelabraSound(SoundManager.CandelabraSoundType type)
    {
    }

    void PlayClockSound(SoundManager.ClockSoundType type)
    {
    }

    void PlayLampSound(SoundManager.LampSoundType type, float delay = 0)
    {
    }

    void PlayUmbrellaSound(SoundManager.UmbrellaSoundType type, float delayTime = 0)
    {
    }

    void PlaySoundLanwmower(SoundManager.LawnmowerSoundType type, float delay = 0)
    {
    }

    void MusicExit()
    {
    }

    void ThroughOutTeleporter()
    {
    }

    void GainCoins()
    {
    }

    /// <summary>Starts the music of the bonus phase.</summary>
    void PlayJammingTimeBGM()
    {
    }

    void PlayLevelWinBGM()
    {
    }

    void PlayLevelFailBGM()
    {
    }

    void SwapAction()
    {
    }

    /// <summary>A swap that makes nothing, or runs against a wall.</summary>
    void SwapFail()
    {
    }

    void PlayTapOnElementSound(ElementType type)
    {
    }

    /// <summary>Something lands on its counter.</summary>
    void CollectElement()
    {
    }

    void CollectToy()
    {
    }

    void TargetCompleted()
    {
    }

    void PropButtonSelect()
    {
    }

    /// <summary>The word of a combo announcement.</summary>
    void Combo(string animSkinName)
    {
    }
}
