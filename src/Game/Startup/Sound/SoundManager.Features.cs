/*
 * Turns events of obstacles and board features into sound effects by handing a fixed clip name to
 * PlaySound. That looks the name up among the common effects first and then among those of the
 * current place, and stays silent if neither has it or the player has switched sounds off. Callers
 * may report every single piece: starts of one clip within 0.1 seconds of the last are dropped,
 * and slightly later ones climb in pitch as a run.
 */
namespace orvel.game;

/// <content>
/// Cues of obstacles and board features with one clip each. Those with an empty body have no sound of their own.
/// </content>
public sealed partial class SoundManager
{
    public void SprawlCotton() => PlaySound("Obstacle_Soap_Spread");

    /// <summary>
    /// Ten tiles cleared in the same frame are heard as one, because PlaySound refuses the nine
    /// later starts.
    /// </summary>
    public void ElimCotton() => PlaySound("Obstacle_Soap_Clear");

    public void ElimBook() => PlaySound("Obstacle_Book_Decrease");

    /// <summary>
    /// The clip is the same for every hp, unlike in StoneElim.
    /// </summary>
    public void ElimMiceBox(int hp) => PlaySound("Obstacle_Frame_Decrease");

    public void ElimTeaCup() => PlaySound("Obstacle_Teacup_Clear");

    public void BreakPretzel() => PlaySound("Obstacle_Rope_Decrease");

    public void MirrorTransform() => PlaySound("Obstacle_Mirror_Transform");

    public void CrushIceLayer(bool withEnvelope) => PlaySound("Obstacle_Glass_Decrease");

    public void ElimAntiqueBox(int hp) => PlaySound("Obstacle_Box_Decrease");

    public void ElimAddStep() => PlaySound("Obstacle_ExtraMove_Clear");

    public void MusicExit() => PlaySound("Chandelier_Drop");

    public void BalloonFlyAway() => PlaySound("Balloon_Fly_Away_Ver_1_Nrm");

    public void ElimButton() => PlaySound("Button_And_String_Decrease_Ver_1_Nrm");

    public void HarpElim() => PlaySound("Harp_Match_Adjacent_Ver_1_Nrm");

    public void BucketSprayOut() => PlaySound("Purple_Box_Spray_Out_Ver_1_Nrm");

    /// <summary>
    /// Zero hp means that the stone is gone: 0 plays the clearing clip, and any other value, such
    /// as 2 or 1, the crack.
    /// </summary>
    public void StoneElim(int hp) => PlaySound(hp == 0 ? "Stone_Clear_Ver_1_Nrm" : "Stone_Crack_Ver_1_Nrm");

    /// <summary>
    /// The clip is looked up at the call and starts 0.1 seconds later, when the player's sound
    /// switch is checked once more.
    /// </summary>
    public void PlaySoundCurtains() => PlaySound("Curtain_SFX_Ver", 0.1f);

    public void PlaySoundRedCarpet() => PlaySound("Carpet_Unroll_Ver");

    public void CollectMouse() => PlaySound("Mouse Collect Ver 1");

    public void CollectBear() => PlaySound("Bear Collect Ver 1");

    public void ElimJelly() { }

    public void ThroughOutTeleporter() { }

    public void ConveyorMove() { }

    public void DyeRugTakeEffect() { }

    public void CreateBubble() { }

    public void CollectBubble() { }

    public void PopcornBucketGrowUp() { }

    public void PopcornBucketEruption() { }

    public void CreatePopcorn() { }

    public void ElimPopcorn() { }

    public void MouseMove() { }

    public void MonsterFly() { }

    public void MonsterEat() { }

    public void MonsterDizzy() { }

    public void MonsterRevive() { }

    public void ElimMonster() { }

    public void AngryBirdShowSelf() { }

    public void AngryBirdFly() { }

    public void CollectToy() { }

    public void SprawJam() { }

    public void JamJarGrowUp() { }

    public void JamJarEruption() { }

    public void CreateHoneyJar() { }

    public void BreakHoneyJar() { }

    public void SplashHoney() { }

    public void CrushHoney() { }

    public void BubbleNozzleGrowUp() { }

    public void GirlFly() { }

    public void GirlMove() { }

    public void GirlEatLollipop() { }

    public void GirlInTeleporter() { }

    public void GirlOutTeleporter() { }
}
