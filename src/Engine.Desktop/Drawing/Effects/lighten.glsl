// How bright the picture is, in x: 1 leaves it as it is.
uniform vec4 _Glow;

vec4 shade(vec2 uv, vec4 tint) {
  vec4 color = pixel(uv) * tint;
  return vec4(min(color.rgb * _Glow.x, vec3(color.a)), color.a);
}
